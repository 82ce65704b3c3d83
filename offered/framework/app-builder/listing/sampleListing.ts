import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import Big from 'big.js';
import type { ListingSource } from './ListingSource';
import type { ListedProduct, ProductIndexRecord } from './ProductIndexRecord';

const PAGE_SIZE = 6;
const colors = ['red', 'ecru', 'navy'];
const names = [
  'Linen Shirt',
  'Oxford Shirt with a Button-Down Collar',
  'ウールのカーディガン',
  'Polo',
  'Tee',
];

const option = (name: string, values: readonly string[]) => ({
  id: name,
  name,
  values: values.map((value) => ({ name, value })),
});

const money = (value: number) => ({ currencyCode: 'USD', value: new Big(value) });

const products = Array.from({ length: 14 }, (_, index): ListedProduct & { color?: string } => ({
  id: `${index}`,
  brand: index % 3 === 0 ? 'Maison Verel' : undefined,
  color: colors[index % 3],
  handle: `${index}`,
  images: [sampleImage()],
  options: [option('Size', ['M']), option('Color', colors.slice(index % 3))],
  originalPrice: index === 1 ? money(90) : undefined,
  price: money(30 + ((index * 7) % 14) * 5),
  promotions: index === 2 ? ['Two for one'] : undefined,
  title: `${names[index % names.length]} ${index + 1}`,
}));

const toNumber = ({ price }: ListedProduct) => Number(price?.value);

/** A small shop for previews and tests. It finds pages by number, starting at 1. */
async function findProducts({ page = 1, refinements, sortBy }: ProductQuery): Promise<ProductIndexRecord> {
  const { color: selectedColors = [] } = refinements ?? {};
  const matching = products.filter(
    ({ color = '' }) => selectedColors.length === 0 || selectedColors.includes(color),
  );
  if (sortBy === 'price') matching.sort((a, b) => toNumber(a) - toNumber(b));
  return {
    page,
    limit: PAGE_SIZE,
    total: matching.length,
    products: matching.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE),
    refinements: [{ id: 'color', title: 'Color', values: colors.map((value) => ({ title: value, value })) }],
    selectedRefinements: refinements ?? {},
    selectedSortingOption: sortBy,
    sortingOptions: [
      { id: 'new', title: 'New arrivals' },
      { id: 'price', title: 'Price, low to high' },
    ],
  };
}

export const sampleSource: ListingSource = {
  fetchProductIndex: findProducts,
  search: (_keyword, query) => findProducts(query),
};
