import type { CommerceCategory } from '@framework/shop-records/CommerceProduct';
import type { AllCategories, LegacyCategory, LegacyProduct } from '@framework/shop-records/legacyRecords';
import { isSizeOption } from '@/commerce/products/options';
import { getAvailableVariants } from '@/commerce/products/priceRange';
import { toImage } from '@/commerce/products/toProduct';
import type { FullProduct, ListProduct } from '@/records/shop/CorlaProduct';
import { fetchCollection, fetchCollections } from './pageCategories';
import { fetchVisibleProduct, SIZE_ALIAS } from './pageProducts';

/*
 * Products and collections for the first version of published pages' components, such as `ProductZone` (not
 * `ProductZoneV2`). Their expressions name the fields of legacy records.
 */

const toLegacyCategory = (category: CommerceCategory): LegacyCategory => ({
  ...category,
  pageTitle: category.title,
  pageDescription: category.description,
});

/** Loads a collection without its products, or all collections of the shop. */
export const fetchCategory = async (id?: string): Promise<LegacyCategory | AllCategories> =>
  id
    ? toLegacyCategory(await fetchCollection(id))
    : {
        id: '',
        title: 'All Categories',
        handle: '',
        categories: (await fetchCollections()).map(toLegacyCategory),
      };

/**
 * Converts a product. Fields that legacy records don't have are copied, since pages may use them, but not the shop's own
 * record, which also has hidden prices.
 */
export const toLegacyProduct = ({
  brand,
  inventory,
  options,
  rawResponse: _,
  slug,
  variants,
  ...rest
}: ListProduct | FullProduct) => ({
  ...rest,
  handle: slug,
  brand: brand?.name,
  inventory: inventory && { orderable: inventory.isOrderable, stock: inventory.quantityInStock },
  options: options.map(({ id, label, values }) => ({
    id,
    name: label,
    values: values.map((value) => ({
      available: value.isSelectable,
      name: value.label,
      swatch: value.swatch,
      value: value.value,
    })),
  })),
  variants: variants?.map(({ metafields: __, optionValues, title = '', ...variant }) => ({
    ...variant,
    title,
    optionValues: Object.entries(optionValues).map(([name, { value }]) => ({
      ...(isSizeOption({ id: name }) && { alias: SIZE_ALIAS }),
      available: variant.available,
      name,
      value,
    })),
  })),
});

/** Loads a product. Some of its fields are as the shop returns them. */
export async function fetchProduct(id: string): Promise<LegacyProduct> {
  const product = await fetchVisibleProduct(id, 'always');
  const { price, rawResponse } = product;
  const cheapest = getAvailableVariants(product.variants).find(
    (variant) => price && variant.price?.value.eq(price.value),
  );
  const record = toLegacyProduct(product);
  return {
    ...record,
    title: rawResponse.title,
    description: rawResponse.description,
    originalPrice: cheapest?.originalPrice,
    variants: record.variants?.map((variant, index) => {
      const { image, metafields } = rawResponse.variants.edges[index]?.node ?? {};
      return { ...variant, images: image ? [toImage(image)] : undefined, metafields };
    }),
  };
}
