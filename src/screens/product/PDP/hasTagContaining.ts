import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Returns whether one of a product's tags contains `substring`, e.g. "final-sale" in "eu-final-sale". */
export const hasTagContaining = ({ tags = [] }: Pick<CorlaProduct, 'tags'>, substring: string): boolean =>
  tags.some((tag) => tag.includes(substring));
