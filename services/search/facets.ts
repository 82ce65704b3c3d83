import type { Product } from '@services/seed/catalog';
import { listFilters, type Market } from '@services/storefront/filters';
import type { ProductFilter } from '@shopify/hydrogen-react/storefront-api-types';

/** A filter of the search service, and the id and the input of the storefront's equivalent. */
type Facet = { attribute: string; filterId: string; toInput(value: string): ProductFilter };

const IN_STOCK = 'In Stock';
const SOLD_OUT = 'Out Of Stock';

const facets: readonly Facet[] = [
  {
    attribute: 'stock_status',
    filterId: 'filter.v.availability',
    toInput: (value) => ({ available: value === IN_STOCK }),
  },
  {
    attribute: 'product_type',
    filterId: 'filter.p.product_type',
    toInput: (productType) => ({ productType }),
  },
  {
    attribute: 'vendor',
    filterId: 'filter.p.vendor',
    toInput: (productVendor) => ({ productVendor }),
  },
  {
    attribute: 'size',
    filterId: 'filter.v.option.size',
    toInput: (value) => ({ variantOption: { name: 'size', value } }),
  },
];

/** Reads the selected filters from a URL: "restrictBy[vendor]=One|Other". */
export const readFilters = (parameters: URLSearchParams): ProductFilter[] =>
  facets.flatMap(({ attribute, toInput }) =>
    (parameters.get(`restrictBy[${attribute}]`)?.split('|') ?? []).map(toInput),
  );

const getName = (label: string, { available }: ProductFilter) => {
  if (typeof available !== 'boolean') return label;
  return available ? IN_STOCK : SOLD_OUT;
};

/** Returns the filters for a search result, with the number of products for each value. */
export function listFacets(market: Market, products: readonly Product[], filters: readonly ProductFilter[]) {
  const availableFilters = listFilters(market, products, filters);
  const selects = facets.flatMap(({ attribute, filterId }) => {
    const { label: title, values = [] } = availableFilters.find(({ id }) => id === filterId) ?? {};
    const buckets = values
      .filter(({ count }) => count > 0)
      .map(({ label, count, input }) => ({ value: getName(label, JSON.parse(input)), count }));
    return buckets.length ? [{ attribute, title, type: 'select', buckets }] : [];
  });
  return [...selects, { attribute: 'price', title: 'Price', type: 'slider', buckets: [] }];
}
