import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Whether one of a product's tags contains a text: "eu-final-sale" is a "final-sale", too. */
export const hasTag = ({ tags = [] }: Pick<CorlaProduct, 'tags'>, part: string): boolean =>
  tags.some((tag) => tag.includes(part));
