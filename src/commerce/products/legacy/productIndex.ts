import { PRODUCT_TYPE } from '@/core/enums/products';
import type { SearchProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import type { CorlaProductIndexLegacy } from '@/records/shop/CorlaProductIndexLegacy';
import type { CorlaProductLegacy } from '@/records/shop/CorlaProductLegacy';
import { splitTitle } from '../titles';
import { corlaProductLegacyToCorlaProduct } from './products';
import { refinementLegacyToRefinement, sortingOptionToSortOption } from './refinements';

const toSearchProduct = (product: CorlaProductLegacy): SearchProduct => ({
  ...splitTitle(product.title),
  available: false,
  type: PRODUCT_TYPE.REDUCED,
  ...corlaProductLegacyToCorlaProduct(product),
});

export function corlaProductIndexLegacyToCorlaProductIndex(
  index: CorlaProductIndexLegacy,
): CorlaProductIndex {
  const { handle, hasNextPage, hasPrevPage, keyword, limit, nextCursor, page, prevCursor } = index;
  const title = index.title ?? keyword;
  const slug = handle ?? keyword;
  const selected = new Set(Object.values(index.selectedRefinements ?? {}).flat());
  return {
    id: title ?? '',
    title,
    slug,
    handle: slug,
    description: index.description,
    loyaltyCollection: index.loyaltyCollection,
    metafields: index.metafields,
    relatedCollectionsData: index.relatedCollectionsData,
    total: index.total,
    pageData: { hasNextPage, hasPrevPage, limit, nextCursor, page, prevCursor },
    products: index.products.map(toSearchProduct),
    // A selected value is marked in every group that has it.
    refinements: index.refinements?.map(refinementLegacyToRefinement).map((refinement) => ({
      ...refinement,
      values: refinement.values?.map((value) => ({ ...value, isSelected: selected.has(value.label) })),
    })),
    sortingOptions: index.sortingOptions?.map(sortingOptionToSortOption).map((option) => ({
      ...option,
      isSelected: option.id === index.selectedSortingOption,
    })),
  };
}
