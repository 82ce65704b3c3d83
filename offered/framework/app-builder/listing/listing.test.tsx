import { waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import type {
  ProductIndexProps,
  ReviewSource,
  ReviewSummary,
} from '@offered/framework/app-builder/listing/ProductIndexProps';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ProductIndex } from './ProductIndex';
import type { ProductIndexRecord } from './ProductIndexRecord';
import { ProductIndexSearch } from './ProductIndexSearch';
import { sampleSource } from './sampleListing';

const press = async (...names: string[]) => {
  for (const name of names) {
    fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name), {});
    await waitForResponses();
  }
};

/** Renders only the number of each product. */
const numbersOnly = { renderProductItem: ({ id }) => <Text>{`#${id}`}</Text> } satisfies ProductIndexProps;
const getNumbers = () => screen.getAllByText(/^#/).map(({ props }) => props.children.slice(1));

/** The sample shop, with a list of the queries it has received. */
const createSource = () => {
  const requests: ProductQuery[] = [];
  const fetchProductIndex = (query: ProductQuery) => {
    requests.push(query);
    return sampleSource.fetchProductIndex(query);
  };
  return { requests, source: { ...sampleSource, fetchProductIndex } };
};

const open = async (props: ProductIndexProps) => {
  await render(<ProductIndex {...numbersOnly} {...props} />);
  await waitForResponses();
};

test('shows each product once in a sorted and filtered listing with several pages', async () => {
  const onLoadComplete = jest.fn();
  await open({ commerceDataSource: sampleSource, defaultSortOption: 'Default', onLoadComplete });
  await press('Load More', 'Load More');
  expect(getNumbers()).toEqual(Array.from({ length: 14 }, (_, index) => `${index}`));
  expect(screen.queryByText('Load More')).toBeNull();
  expect(onLoadComplete.mock.calls.map(([, ...args]) => args)).toEqual([
    [true, 6, 6],
    [true, 12, 12],
    [false, 14, 14],
  ]);
  await press('Sort', 'Price, low to high', 'Filter', 'Color', 'navy', 'APPLY');
  const navy = await sampleSource.fetchProductIndex({ refinements: { color: ['navy'] }, sortBy: 'price' });
  expect(getNumbers()).toEqual(navy.products?.map(({ id }) => id));
  await press('Sort', 'Default', 'Filter', 'RESET');
  expect(getNumbers()).toEqual(['0', '1', '2', '3', '4', '5']);
});

test('loads pages before and after the second one, and restarts with the first when filtered', async () => {
  const { requests, source } = createSource();
  await open({
    commerceDataSource: source,
    productQuery: { page: 2 },
    renderLoadPrev: (loadPrev, hasPrevious) => hasPrevious && <Text onPress={loadPrev}>Earlier</Text>,
  });
  await press('Load More', 'Earlier');
  expect(getNumbers()).toEqual(Array.from({ length: 14 }, (_, index) => `${index}`));
  expect(screen.queryByText('Earlier')).toBeNull();
  await press('Filter', 'Color', 'navy', 'APPLY', 'Filter', 'RESET');
  expect(requests.map(({ page }) => page)).toEqual([2, 3, 1, undefined, undefined]);
});

test('a sort option among the filters applies at once, and is not sent as a filter', async () => {
  const { requests, source } = createSource();
  await open({ commerceDataSource: source, filterType: 'drilldown', mergeSortToFilter: true });
  await press('Filter', 'Color', 'navy', 'Color', 'Done', 'Filter', 'Sort By', 'New arrivals');
  await press('Filter', 'Color', 'red', 'Color', 'Done');
  expect(requests.slice(1)).toEqual([
    { refinements: { color: ['navy'] } },
    { refinements: { color: ['navy'] }, sortBy: 'new' },
    { refinements: { color: ['navy', 'red'] }, sortBy: 'new' },
  ]);
});

test('with filters that load in the background, an older response does not replace the newest one', async () => {
  const pendingResponses: (() => void)[] = [];
  const fetchProducts = (query: ProductQuery) =>
    new Promise<ProductIndexRecord>((resolve) => {
      pendingResponses.push(() => resolve(sampleSource.fetchProductIndex(query)));
    });
  await open({
    commerceDataSource: sampleSource,
    fetchProducts,
    filterInBackground: true,
    filterType: 'drilldown',
  });
  await press('Filter', 'Color', 'navy', 'red');
  for (const response of pendingResponses.toReversed()) {
    response();
    await waitForResponses();
  }
  const expected = await sampleSource.fetchProductIndex({ refinements: { color: ['navy', 'red'] } });
  expect(getNumbers()).toEqual(expected.products?.map(({ id }) => id));
  expect(screen.getByText('navy')).toBeOnTheScreen();
});

test('a listing reloads for another query, but not for an equal one in a new object', async () => {
  const { requests, source } = createSource();
  const createUi = (categoryId: string) => (
    <ProductIndex {...numbersOnly} commerceDataSource={source} productQuery={{ categoryId }} />
  );
  await render(createUi('coats'));
  await waitForResponses();
  await screen.rerender(createUi('coats'));
  await screen.rerender(createUi('shirts'));
  await waitForResponses();
  expect(requests).toEqual([{ categoryId: 'coats' }, { categoryId: 'shirts' }]);
});

test('products are shown before their reviews arrive, and reviews that failed are requested again', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const fetchReviewSummary = jest
    .fn()
    .mockResolvedValueOnce([{ id: 'r0', averageRating: 4, reviewCount: 31 }])
    .mockRejectedValue(new Error('closed'));
  await render(
    <ProductIndexSearch
      commerceDataSource={sampleSource}
      productQuery={{ keyword: 'shirt' }}
      renderProductItem={({ id, review }) => <Text>{`#${id}: ${review?.summary?.reviewCount}`}</Text>}
      reviewDataSource={{ fetchReviewSummary, productIdMapper: (all) => all.map(({ id }) => `r${id}`) }}
    />,
  );
  await waitForResponses();
  await press('Load More');
  expect(screen.getByText('#0: 31')).toBeOnTheScreen();
  expect(getNumbers()).toHaveLength(12);
  expect(fetchReviewSummary.mock.calls[1]).toEqual([{ ids: ['r6', 'r7', 'r8', 'r9', 'r10', 'r11'] }]);
  expect(warn).toHaveBeenCalledWith('Could not get reviews', new Error('closed'));
  await press('Load More');
  expect(fetchReviewSummary.mock.calls[2][0].ids).toHaveLength(8);
});

test.each<ProductIndexProps>([
  { refinementBlacklist: ['cgid'] },
  { filterType: 'drilldown', mergeSortToFilter: true, productQuery: { sortBy: 'price' } },
])('filters that are selected but not applied survive the arrival of reviews: %j', async (props) => {
  const { requests, source } = createSource();
  let response = (_: ReviewSummary[]) => {};
  const reviewDataSource: ReviewSource = {
    fetchReviewSummary: () =>
      new Promise((resolve) => {
        response = resolve;
      }),
    productIdMapper: (all) => all.map(({ id }) => id),
  };
  await open({ commerceDataSource: source, reviewDataSource, ...props });
  await press('Filter', 'Color', 'navy');
  response([{ id: '0', averageRating: 4, reviewCount: 31 }]);
  await waitForResponses();
  if (props.filterType) await press('Color', 'Done');
  else await press('APPLY');
  expect(requests[1]).toMatchObject({ refinements: { color: ['navy'] } });
});

test('a listing without products shows a message', async () => {
  const fetchProductIndex = async () => ({ total: 0 });
  await open({ commerceDataSource: { ...sampleSource, fetchProductIndex } });
  expect(screen.getByText(/no items matched/)).toBeOnTheScreen();
});

test('a listing that fails to load shows an error', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  await open({});
  expect(screen.getByText(/^We were unable to load/)).toBeOnTheScreen();
  expect(error).toHaveBeenCalledWith(expect.any(String), expect.any(Error));
});
