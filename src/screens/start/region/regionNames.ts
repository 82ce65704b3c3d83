import { REGION } from '@/core/enums/regions';
import { g } from '@/core/guards/g';
import { i18n, keys } from '@/i18n/i18n';

const { regionCA, regionEU, regionJP, regionUK, regionWW } = keys.id.region;
/** In display order. */
const names: Record<REGION, string> = {
  US: regionWW,
  EU: regionEU,
  CA: regionCA,
  GB: regionUK,
  JP: regionJP,
};

export const regions = Object.keys(names).filter(g.enum(REGION));

export const getRegionName = (region: REGION): string => i18n.string(names[region]);
