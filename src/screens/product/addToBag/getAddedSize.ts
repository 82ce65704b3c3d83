import { getOptionsById } from '@/commerce/products/lookUps';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The size of a variant as the product names it. Variants may stand in another order than their sizes. */
export function getAddedSize(
  { options, variants = [] }: Pick<CorlaProduct, 'options' | 'variants'>,
  variantId: string,
): string | undefined {
  const sizes = getOptionsById('size', options)?.values;
  const index = variants.findIndex(({ id }) => id === variantId);
  return (sizes?.find(({ label }) => label === variants[index]?.title) ?? sizes?.[index])?.label;
}
