import type { REGION } from '@/core/enums/regions';
import { i18n, keys } from '@/i18n/i18n';

/** In display order. */
export const regions: readonly REGION[] = ['US', 'EU', 'CA', 'GB', 'JP'];

const { regionCA, regionEU, regionJP, regionUK, regionWW } = keys.id.region;
const names: Record<REGION, string> = {
  US: regionWW,
  EU: regionEU,
  CA: regionCA,
  GB: regionUK,
  JP: regionJP,
};

export const getRegionName = (region: REGION): string => i18n.string(names[region]);
