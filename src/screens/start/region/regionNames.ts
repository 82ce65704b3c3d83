import type { REGION } from '@/core/enums/regions';
import { i18n, keys } from '@/i18n/i18n';

const names = keys.id.region;
/** In display order. */
const regions: Record<REGION, string> = {
  US: names.regionWW,
  EU: names.regionEU,
  CA: names.regionCA,
  GB: names.regionUK,
  JP: names.regionJP,
};

/** Returns the regions with their names in the shopper's language. */
export const getRegionChoices = () =>
  Object.entries(regions).map(([id, key]) => ({ id, title: i18n.string(key) }));

export const getRegionName = (region: REGION): string => i18n.string(regions[region]);
