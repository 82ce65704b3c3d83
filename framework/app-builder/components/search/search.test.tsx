import type {
  FetchProductIndexInput,
  FetchProductResultsInput,
} from '@framework/app-builder/integrations/search/SearchImplementation';
import { reconnect, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { createPageStore, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { bind } from '@framework/app-builder/testing/bind';
import { useIterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { connectApp } from '@services/testing/connectApp';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createPageSources } from '@/screens/discover/shopForPages/createPageSources';
import { SerializableText } from '../primitives/SerializableText';
import { SerializableView } from '../primitives/SerializableView';
import { RefinementTrigger, SortSearchTrigger, SortTriggerV2, SubmitSearchTrigger } from './listingTriggers';
import { ProductIndexTrigger, ProductIndexZoneV2 } from './ProductIndexZoneV2';
import { SearchZone } from './SearchZone';

const read = (path: string) => bind(`{{ ${path} }}`);

const getIds = (products: readonly unknown[]) =>
  products.map((product) => isObject(product) && product.id).join();

const Products = () => <Text testID="products">{getIds(useIterableContext())}</Text>;

const createUi = async (implementation: object, page: ReactNode) => {
  const store = createPageStore({ search: { shop: implementation } });
  const withStore = (children: ReactNode) => (
    <View>
      <PageStoreContext value={store}>{children}</PageStoreContext>
    </View>
  );
  const { rerender } = render(withStore(page));
  await waitForResponses();
  return (next: ReactNode) => {
    rerender(withStore(next));
    return waitForResponses();
  };
};

describe('with the storefront', () => {
  connectApp();

  const openShop = () => createPageSources().search.shop;
  const expectProducts = ({ products }: { products: readonly unknown[] }) =>
    waitFor(() => expect(screen.getByTestId('products')).toHaveTextContent(getIds(products)));

  test('shows each product once in a sorted search with several pages', async () => {
    const shop = openShop();
    const search = (limit: number, sortBy?: string) =>
      shop.fetchProductResults({ searchTerm: 'runner', pageData: { limit }, sortBy });
    const unsorted = await search(20);
    const sorted = await search(20, 'TITLE ASC');
    const newest = await search(20, 'CREATED_AT DESC');
    const continued = await search(40, 'TITLE ASC');
    await createUi(
      openShop(),
      <SearchZone fetchProduct fetchResults term="runner">
        <SerializableView slot="success">
          <Products />
          <SortSearchTrigger sortId="CREATED DESC" willFetchSearchIndex>
            <Text>Newest</Text>
          </SortSearchTrigger>
          <SortSearchTrigger sortId="TITLE ASC" willFetchSearchIndex>
            <Text>By name</Text>
          </SortSearchTrigger>
          <SubmitSearchTrigger nextCursor={read('$(SearchZone).results.pageData.nextCursor')}>
            <Text>More</Text>
          </SubmitSearchTrigger>
        </SerializableView>
      </SearchZone>,
    );
    await expectProducts(unsorted);
    fireEvent.press(screen.getByText('Newest'));
    await expectProducts(newest);
    fireEvent.press(screen.getByText('By name'));
    await expectProducts(sorted);
    fireEvent.press(screen.getByText('More'));
    await expectProducts(continued);
  });

  test('shows each product once in a sorted and filtered category with several pages', async () => {
    const shop = openShop();
    const id = 'mens-footwear';
    const [sortBy, limit] = ['PRICE DESC', 4];
    const { refinements = [] } = await shop.fetchProductIndex({ id });
    const [size] = refinements.find(({ label }) => label === 'Size')?.values ?? [];
    const selected = { sortBy, refinements: size && { [size.refinementGroupId ?? '']: [size.value] } };
    const first = await shop.fetchProductIndex({ id, pageData: { limit } });
    const sorted = await shop.fetchProductIndex({ id, pageData: { limit }, sortBy });
    const narrowed = await shop.fetchProductIndex({ id, pageData: { limit }, ...selected });
    const continued = await shop.fetchProductIndex({ id, pageData: { limit: 2 * limit }, ...selected });
    await createUi(
      openShop(),
      <ProductIndexZoneV2 limit={limit} productIndexDefaultId={id} productIndexId="">
        <SerializableView slot="success">
          <Products />
          <SortTriggerV2 productIndexId={id} sortId={sortBy} willFetchProductIndex>
            <SerializableText text={read('$(ProductIndexZone).selectedSort.id')} />
          </SortTriggerV2>
          <RefinementTrigger
            isSelected
            productIndexId={id}
            refinementId={size?.refinementGroupId}
            value={size?.value}
            willFetchProductIndex
          >
            <Text>My size</Text>
          </RefinementTrigger>
          <ProductIndexTrigger
            limit={limit}
            // A shop that pages its lists by cursors has no page numbers.
            page={1}
            productIndexId={id}
          >
            <Text>More</Text>
          </ProductIndexTrigger>
        </SerializableView>
      </ProductIndexZoneV2>,
    );
    await expectProducts(first);
    fireEvent.press(screen.getByText('COLLECTION_DEFAULT'));
    await expectProducts(sorted);
    fireEvent.press(screen.getByText('My size'));
    await expectProducts(narrowed);
    fireEvent.press(screen.getByText('More'));
    await expectProducts(continued);
    expect(screen.getByText(sortBy)).toBeOnTheScreen();
  });
});

test('retries a failed sort once the device is online', async () => {
  let isOffline = false;
  const fetchList = async ({ sortBy = 'new' }: { sortBy?: string }) => {
    if (isOffline) throw new Error('offline');
    return { products: [{ id: sortBy }], sortingOptions: [{ id: 'new' }, { id: 'cheap' }] };
  };
  await createUi(
    { fetchProductIndex: fetchList },
    <ProductIndexZoneV2 productIndexId="boots">
      <SerializableView slot="success">
        <Products />
        <SortTriggerV2 productIndexId="boots" sortId="cheap" willFetchProductIndex>
          <Text>Cheapest</Text>
        </SortTriggerV2>
      </SerializableView>
    </ProductIndexZoneV2>,
  );
  isOffline = true;
  fireEvent.press(screen.getByText('Cheapest'));
  await waitForResponses();
  expect(screen.queryByTestId('products')).toBeNull();
  isOffline = false;
  await reconnect();
  expect(screen.getByTestId('products')).toHaveTextContent('cheap');
});

describe('a sort order and filters that are set by the page, but missing from the shop’s options,', () => {
  const CHEAP = { 'filter.v.price': ['{"price":{"max":120}}'] };
  const start = async () => {
    const requests: object[] = [];
    const state = { isOffline: false };
    const fetchProductIndex = async ({ refinements, sortBy, ...more }: FetchProductIndexInput) => {
      requests.push({ refinements, sortBy });
      if (state.isOffline) throw new Error('offline');
      return {
        ...more,
        pageData: { nextCursor: 'more' },
        products: [{ id: requests.length }],
        refinements: [{ id: 'size', values: [{ value: 'M' }] }],
        sortingOptions: [{ id: 'DEFAULT', isSelected: !sortBy }],
      };
    };
    const list = (isVisible: boolean) =>
      isVisible && (
        <>
          <ProductIndexZoneV2 productIndexId="boots" refinements={CHEAP} sortBy="BEST_SELLING" />
          <SortTriggerV2
            accessibilityLabel="New"
            productIndexId="boots"
            sortId="CREATED DESC"
            willFetchProductIndex
          />
          <RefinementTrigger
            accessibilityLabel="M"
            isSelected
            productIndexId="boots"
            refinementId="size"
            value="M"
            willFetchProductIndex
          />
          <ProductIndexTrigger accessibilityLabel="Again" productIndexId="boots" />
          <ProductIndexTrigger accessibilityLabel="More" nextCursor="more" productIndexId="boots" />
        </>
      );
    const update = await createUi({ fetchProductIndex }, list(false));
    const press = async (name: string) => {
      fireEvent.press(screen.getByLabelText(name));
      await waitForResponses();
    };
    return { requests, showList: () => update(list(true)), press, state };
  };

  test('apply until the shopper changes them', async () => {
    const { requests, showList, press, state } = await start();
    await showList();
    for (const name of ['M', 'New']) await press(name);
    state.isOffline = true;
    await press('More');
    state.isOffline = false;
    await reconnect();
    const refinements = { ...CHEAP, size: ['M'] };
    const newest = { refinements, sortBy: 'CREATED DESC' };
    expect(requests).toEqual([
      { refinements: CHEAP, sortBy: 'BEST_SELLING' },
      { refinements, sortBy: 'BEST_SELLING' },
      newest,
      newest,
      newest,
    ]);
  });

  test('are requested again with the latest sort order if the list failed to load', async () => {
    const { requests, showList, press, state } = await start();
    state.isOffline = true;
    await showList();
    for (const name of ['Again', 'New']) await press(name);
    await reconnect();
    const sortOrders = ['BEST_SELLING', 'BEST_SELLING', 'CREATED DESC', 'CREATED DESC'];
    expect(requests).toEqual(sortOrders.map((sortBy) => ({ refinements: CHEAP, sortBy })));
  });
});

describe('a search zone', () => {
  const start = async () => {
    const requests: string[] = [];
    const createOperation = (name: string) => async (input: string | { searchTerm?: string }) => {
      const term = typeof input === 'string' ? input : input.searchTerm;
      requests.push(`${name} ${term}`);
      return name === 'results' ? { products: [] } : [{ id: `${name} for ${term}` }];
    };
    const source = {
      fetchBrandSuggestions: createOperation('brands'),
      fetchQuerySuggestions: createOperation('queries'),
      fetchProductResults: createOperation('results'),
    };
    const zone = (settings: ComponentProps<typeof SearchZone>) => (
      <SearchZone {...settings}>
        <SerializableText slot="success" text={read('$(SearchZone).brandSuggestions[0].id')} />
        <Text>belongs to no state</Text>
      </SearchZone>
    );
    const update = await createUi(source, zone({ fetchBrand: true, term: 'b' }));
    return { requests, change: (settings: ComponentProps<typeof SearchZone>) => update(zone(settings)) };
  };

  test('sends one request for each new term, and only for the suggestions that are needed then', async () => {
    const { requests, change } = await start();
    expect(screen.getByText('brands for b')).toBeOnTheScreen();
    await change({ fetchBrand: true, fetchQuery: true, term: 'b' });
    await change({ fetchBrand: true, fetchQuery: true, term: 'bo' });
    expect(screen.getByText('brands for bo')).toBeOnTheScreen();
    expect(requests).toEqual(['brands b', 'brands bo', 'queries bo']);
    expect(screen.queryByText('belongs to no state')).toBeNull();
  });

  test('removes the suggestions when the term is cleared, and can search for an empty term', async () => {
    const { requests, change } = await start();
    expect(screen.getByText('brands for b')).toBeOnTheScreen();
    await change({ fetchBrand: true, fetchResults: true, term: '' });
    expect(screen.queryByText('brands for b')).toBeNull();
    expect(requests).toEqual(['brands b', 'results ']);
  });

  test.each([
    ['connection', 'bag'],
    ['connection', ''],
    ['shopper', 'bag'],
  ])('that has failed retries when the %s is back (searching for "%s")', async (event, term) => {
    let isOffline = false;
    const response = async <T,>(result: T) => {
      if (isOffline) throw new Error('offline');
      return result;
    };
    const source = {
      fetchProductResults: ({ searchTerm }: { searchTerm: string }) =>
        response({ products: [{ id: `results for "${searchTerm}"` }], searchTerm }),
      fetchProductSuggestions: (id: string) => response([{ id }]),
    };
    const zone = (typed: string) => (
      <SearchZone fetchProduct fetchResults term={typed}>
        <SerializableView slot="success">
          <Products />
        </SerializableView>
      </SearchZone>
    );
    const update = await createUi(source, zone('boot'));
    isOffline = true;
    await update(zone(term));
    expect(screen.queryByTestId('products')).toBeNull();
    isOffline = false;
    if (event === 'connection') await reconnect();
    else for (const page of [null, zone(term)]) await update(page);
    expect(screen.getByTestId('products')).toHaveTextContent(`results for "${term}"`);
  });

  test('searches for another term from its first page, even if the trigger specifies a later one', async () => {
    const requests: object[] = [];
    const fetchProductResults = async ({ pageData = {}, searchTerm }: FetchProductResultsInput) => {
      requests.push({ pageData, searchTerm });
      return { products: [{ id: searchTerm }], searchTerm };
    };
    await createUi(
      { fetchProductResults },
      <SearchZone fetchResults term="boot">
        <SerializableView slot="success">
          <Products />
          <SubmitSearchTrigger nextCursor="after boot" page={1} searchTerm="bag">
            <Text>Bags</Text>
          </SubmitSearchTrigger>
        </SerializableView>
      </SearchZone>,
    );
    fireEvent.press(screen.getByText('Bags'));
    await waitForResponses();
    expect(screen.getByTestId('products')).toHaveTextContent('bag');
    expect(requests).toEqual(['boot', 'bag'].map((searchTerm) => ({ pageData: {}, searchTerm })));
  });
});
