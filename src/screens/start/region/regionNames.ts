import { REGION } from '@/core/enums/regions';
import { i18n, keys } from '@/i18n/i18n';

const names = keys.id.region;
const regions = [
  { id: REGION.WW, key: names.regionWW },
  { id: REGION.EU, key: names.regionEU },
  { id: REGION.CA, key: names.regionCA },
  { id: REGION.UK, key: names.regionUK },
  { id: REGION.JP, key: names.regionJP },
];

/** The regions to choose from, named in the shopper's language. */
export const getRegionChoices = () => regions.map(({ id, key }) => ({ id, title: i18n.string(key) }));

export const getRegionName = (region?: REGION): string =>
  getRegionChoices().find(({ id }) => id === region)?.title ?? '';
