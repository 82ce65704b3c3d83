import type {
  BasicVariantFragment,
  CartProductFragment,
  ImageFragment,
  ProductFragment,
  VariantFragment,
} from '@framework/storefront-api/fragments.generated';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { ProductOption, Variant } from '@/records/shop/CorlaProduct';
import { getVariantTitle } from './options';
import { toMetafieldValues } from './parseMetafields';

export const toImage = ({ height, originalSrc, width }: ImageFragment) => ({
  uri: originalSrc,
  width: width ?? undefined,
  height: height ?? undefined,
});

/** Converts the image of an option value: a dot, for screens with three pixels per point. */
const toSwatch = (image: VariantFragment['swatch3x']) => ({
  uri: image?.uri,
  alt: image?.alt ?? undefined,
  scale: 3,
  width: 36,
  height: 36,
});

/** A variant of any product. Those in lists have no images and metafields. */
type VariantNode = BasicVariantFragment & Partial<Pick<VariantFragment, 'metafields' | 'swatch3x'>>;

/** Converts an option. Each value gets the image of its first variant. */
const toOption = (
  { name, values }: ProductFragment['options'][number],
  variants: readonly VariantNode[],
): ProductOption => ({
  id: name,
  label: name,
  values: values.map((value) => {
    const matches = variants.filter(({ selectedOptions }) =>
      selectedOptions.some((selected) => selected.name === name && selected.value === value),
    );
    const image = matches[0]?.swatch3x;
    return {
      label: value,
      value,
      isSelectable: matches.some(({ availableForSale }) => availableForSale),
      swatch: image === undefined ? undefined : toSwatch(image),
    };
  }),
});

function toVariant(variant: VariantNode, options: readonly ProductOption[]): Variant {
  const price = normalizePrice(variant.priceV2);
  const optionValues: Variant['optionValues'] = {};
  for (const { name, value } of variant.selectedOptions) {
    const option = options.find(({ id }) => id === name);
    const selected = option?.values.find((optionValue) => optionValue.value === value);
    if (selected) optionValues[name] = { ...selected, isSelected: true };
  }
  return {
    id: variant.id,
    title: getVariantTitle(variant.title, optionValues),
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant.compareAtPriceV2), price),
    optionValues,
    available: variant.availableForSale,
    metafields: variant.metafields && toMetafieldValues(variant.metafields),
  };
}

/** Converts the data that all products have, also those in the bag. */
export function toProduct(
  product: Omit<CartProductFragment, 'description'> & Partial<Pick<ProductFragment, 'totalInventory'>>,
  variants: readonly VariantNode[],
) {
  const options = product.options.map((option) => toOption(option, variants));
  return {
    id: product.id,
    slug: product.handle,
    title: product.title,
    available: product.availableForSale,
    brand: { name: product.vendor },
    images: product.images.edges.map(({ node }) => toImage(node)),
    inventory: {
      isOrderable: product.availableForSale,
      quantityInStock: product.totalInventory ?? undefined,
    },
    options,
    tags: product.tags,
    variants: variants.map((variant) => toVariant(variant, options)),
  };
}
