import { i18n, keys } from '@/i18n/i18n';

/** Formats points with their sign: "+1,250" or "-40". */
export const formatPoints = (points: number): string =>
  i18n.string(keys.id_v2.loyalty.activities.plusPoints, {
    points: i18n.number(Math.abs(points)),
    sign: points < 0 ? '-' : '+',
  });
