import type { LegacyProduct } from '@framework/shop-records/legacy/LegacyProduct';
import type { LegacyProductIndex } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import { search } from '@/commerce/search/search';
import type { ListProduct } from '@/records/shop/CorlaProduct';

const PAGE_SIZE = 75;

/** Converts a product. Fields that legacy records don't have are copied, since pages may use them. */
const toLegacyProduct = ({
  brand,
  inventory,
  options,
  slug,
  variants,
  ...rest
}: ListProduct): LegacyProduct => ({
  ...rest,
  handle: slug,
  brand: brand?.name,
  inventory: inventory && { orderable: inventory.isOrderable, stock: inventory.quantityInStock },
  options: options.map(({ id, label, values }) => ({
    id,
    name: label,
    values: values.map((value) => ({ available: value.isSelectable, name: value.label, value: value.value })),
  })),
  variants: variants?.map(({ metafields: _, optionValues, title = '', ...variant }) => ({
    ...variant,
    title,
    optionValues: Object.entries(optionValues).map(([name, { value }]) => ({
      available: variant.available,
      name,
      value,
    })),
  })),
});

/** Loads a page of results of a keyword search as legacy records. */
export async function searchForLegacyPage(query: ProductQuery): Promise<LegacyProductIndex> {
  const { pageData, products, refinements, sortingOptions, total } = await search({
    ...query,
    limit: query.limit ?? PAGE_SIZE,
  });
  return {
    total,
    keyword: query.keyword,
    refinements: refinements?.map(({ id, label, values }) => ({
      id,
      title: label,
      values: values?.map((value) => ({ count: value.count, title: value.label, value: value.value })),
    })),
    selectedRefinements: query.refinements,
    products: products.map(toLegacyProduct),
    hasPrevPage: false,
    hasNextPage: false,
    ...pageData,
    sortingOptions: (sortingOptions ?? []).map(({ id, label }) => ({ id, title: label })),
    selectedSortingOption: sortingOptions?.find(({ isSelected }) => isSelected)?.id,
  };
}
