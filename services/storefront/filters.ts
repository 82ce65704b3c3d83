import type { Product } from '@services/seed/catalog';
import { sizeOptionNames, sizeRuns } from '@services/seed/data/sizes.data';
import { localize } from '@services/seed/localizedText';
import { convertPrice } from '@services/seed/prices';
import { getType } from '@services/seed/products';
import { isForSale, sizingTag, type Variant } from '@services/seed/variants';
import type { ProductFilter } from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from './context';
import { variantsIn } from './nodes/product';

/** The store, currency and language, on which sizes and prices depend. */
export type Market = Pick<RequestContext, 'store' | 'currency' | 'language'>;

/** The data of a product that filters use. It is computed once per request. */
type FilterData = {
  product: Product;
  isAvailable: boolean;
  type: string;
  vendor: string;
  sizes: readonly string[];
  amount: number;
  tags: readonly string[];
};

const getSizes = ({ options }: Variant): string[] =>
  options.flatMap(({ name, value }) => (name === sizeOptionNames.one ? value : []));

function toFilterData({ store, currency }: Market, product: Product): FilterData {
  const variants = variantsIn(store, product);
  return {
    product,
    isAvailable: variants.some((variant) => isForSale(product, variant)),
    type: getType(product),
    vendor: product.brand.name,
    sizes: variants.filter((variant) => isForSale(product, variant)).flatMap(getSizes),
    amount: convertPrice(currency, product.price) / 100,
    tags: [...product.tags, ...sizingTag(product, store.region)],
  };
}

/** A product must match one filter of each kind: one of the selected brands, and one of the selected sizes. */
const getKind = (filter: ProductFilter) =>
  Object.keys(filter).find((key) => filter[key as keyof ProductFilter] !== undefined) ?? '';

function matchesFilter(
  data: FilterData,
  { available, price, productType, productVendor, tag, variantOption }: ProductFilter,
): boolean {
  const isSameText = (first: string, second: string) => first.toLowerCase() === second.toLowerCase();
  if (typeof available === 'boolean') return data.isAvailable === available;
  if (price) return data.amount >= (price.min ?? 0) && data.amount <= (price.max ?? Number.POSITIVE_INFINITY);
  if (typeof productType === 'string') return isSameText(data.type, productType);
  if (typeof productVendor === 'string') return isSameText(data.vendor, productVendor);
  if (typeof tag === 'string') return data.tags.some((productTag) => isSameText(productTag, tag));
  if (variantOption)
    return (
      isSameText(variantOption.name, 'size') &&
      data.sizes.some((size) => isSameText(size, variantOption.value))
    );
  // Filters by metafield or taxonomy, which the shop does not use.
  return false;
}

function applyFilters(
  data: readonly FilterData[],
  filters: readonly ProductFilter[],
  ignoredKind?: string,
): readonly FilterData[] {
  const kinds = new Set(filters.map(getKind));
  return data.filter((entry) =>
    [...kinds].every(
      (kind) =>
        kind === ignoredKind ||
        filters.filter((filter) => getKind(filter) === kind).some((filter) => matchesFilter(entry, filter)),
    ),
  );
}

export const filterProducts = (
  context: Market,
  products: readonly Product[],
  filters: readonly ProductFilter[],
): readonly Product[] =>
  filters.length
    ? applyFilters(
        products.map((product) => toFilterData(context, product)),
        filters,
      ).map(({ product }) => product)
    : products;

const sizeOrder = Object.values(sizeRuns).flat().map(String);

/** Returns the sort key of a size: letters come before numbers, and small sizes before large ones. */
const getSizeRank = (value: string) =>
  Number.parseFloat(value) || sizeOrder.indexOf(value) - sizeOrder.length;

const toValue = (id: string, label: string, count: number, input: ProductFilter) => ({
  id,
  label,
  count,
  input: JSON.stringify(input),
});

/** Returns the filters for a list of products. Each value has the number of products that match it. */
export function listFilters(
  context: Market,
  products: readonly Product[],
  filters: readonly ProductFilter[],
) {
  const allData = products.map((product) => toFilterData(context, product));
  if (!allData.length) return [];

  const createListFilter = (
    id: string,
    label: string,
    kind: string,
    getValues: (data: FilterData) => readonly string[],
    toInput: (value: string) => ProductFilter,
  ) => {
    const counts = new Map<string, number>(
      allData.flatMap((data) => getValues(data).map((value): [string, number] => [value, 0])),
    );
    for (const data of applyFilters(allData, filters, kind)) {
      for (const value of getValues(data)) counts.set(value, (counts.get(value) ?? 0) + 1);
    }
    const values = [...counts]
      .toSorted(
        ([first], [second]) => getSizeRank(first) - getSizeRank(second) || first.localeCompare(second),
      )
      .map(([value, count]) =>
        toValue(`${id}.${value.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`, value, count, toInput(value)),
      );
    return { id, label, type: 'LIST', values };
  };

  const availability = [true, false].map((available) =>
    toValue(
      `filter.v.availability.${available ? 1 : 0}`,
      localize(context, available ? ['In stock', '在庫あり'] : ['Out of stock', '在庫なし']),
      applyFilters(allData, filters, 'available').filter(({ isAvailable }) => isAvailable === available)
        .length,
      { available },
    ),
  );
  const priceLabel = localize(context, ['Price', '価格']);
  const highest = Math.max(...allData.map(({ amount }) => amount));
  return [
    {
      id: 'filter.v.availability',
      label: localize(context, ['Availability', '在庫状況']),
      type: 'LIST',
      values: availability,
    },
    createListFilter(
      'filter.p.product_type',
      localize(context, ['Product type', 'アイテム']),
      'productType',
      ({ type }) => [type],
      (productType) => ({ productType }),
    ),
    createListFilter(
      'filter.p.vendor',
      localize(context, ['Brand', 'ブランド']),
      'productVendor',
      ({ vendor }) => [vendor],
      (productVendor) => ({ productVendor }),
    ),
    createListFilter(
      'filter.v.option.size',
      localize(context, ['Size', 'サイズ']),
      'variantOption',
      ({ sizes }) => [...new Set(sizes)],
      (value) => ({ variantOption: { name: 'size', value } }),
    ),
    {
      id: 'filter.v.price',
      label: priceLabel,
      type: 'PRICE_RANGE',
      values: [toValue('filter.v.price', priceLabel, allData.length, { price: { min: 0, max: highest } })],
    },
  ];
}
