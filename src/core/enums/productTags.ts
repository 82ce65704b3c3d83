import type { ValueOf } from './createEnum';

export const PRODUCT_TAGS = {
  bottoms: 'bottoms',
  comingSoon: 'coming-soon',
  dress: 'dress',
  footwear: 'footwear',
  hidePrice: 'hide-price',
  corlaExclusive: 'corla-exclusive',
  madeToOrder: 'made-to-order',
  mens: 'mens',
  outerwear: 'outerwear',
  preOrder: 'pre-order',
  tees: 'tees',
  top: 'top',
  tops: 'tops',
  webExclusive: 'web-exclusive',
  wmns: 'wmns',
  kids: 'kids',
  baby: 'baby',
  cmSizing: 'cm-sizing',
  euSizing: 'eu-sizing',
  ukSizing: 'uk-sizing',
  finalSale: 'final-sale',
  euFinalSale: 'eu-final-sale',
  inStoreOnly: 'In Store Only',
  onlineOnly: 'online-only',
} as const;
export type PRODUCT_TAGS = ValueOf<typeof PRODUCT_TAGS>;
