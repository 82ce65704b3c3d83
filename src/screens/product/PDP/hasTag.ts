import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Whether one of a product's tags contains `part`, e.g. "final-sale" in "eu-final-sale". */
export const hasTag = ({ tags = [] }: Pick<CorlaProduct, 'tags'>, part: string): boolean =>
  tags.some((tag) => tag.includes(part));
