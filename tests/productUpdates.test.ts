import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { runWithoutScreens } from '@tests/harness/runWithoutScreens';
import { createTestClock } from '@tests/harness/testClock';
import { guestWishlistStorage } from '@/backend/loyalty/wishlist/guestWishlistStorage';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { availableProductsQuery } from '@/commerce/products/queries/availability';
import { productQuery, productsQuery, removeOutdatedProduct } from '@/commerce/products/queries/productQuery';
import { useMultiProductIndexQuery } from '@/commerce/products/queries/useMultiProductIndexQuery';
import { productIndexQuery, useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import { addToCart, destroyCart, fetchCart, refillCart } from '@/customer/cart/cart';
import type { CorlaProduct, FullProduct } from '@/records/shop/CorlaProduct';
import { fetchProduct } from '@/screens/discover/shopForPages/pageProducts';
import { getProductBadge } from '@/screens/product/badge/getProductBadge';
import { useShopifyMetafieldProducts } from '@/screens/product/PDP/metafieldProducts';
import { type PDPData, usePDP } from '@/screens/product/PDP/usePDP';
import { getSelectableOptions } from '@/screens/product/sizes/productOptions';
import { useSelectedColor } from '@/screens/product/swatches/useSelectedColor';
import { useProductIndexSearchQuery } from '@/screens/shop/PIPSearch/useProductIndexSearchQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { removeQueries } from '@/state/query/removeQueries';
import { getCart } from '@/state/selectors/cart';
import { store } from '@/state/store';

/* Where the app shows what has changed at the shop since the last visit. */

const services = connectApp();
const time = createTestClock();

/** A product that costs $140.00, in six sizes and four colors. */
const HANDLE = 'foley-zip-hoodie-black';
const OTHER_COLOR_HANDLE = 'foley-zip-hoodie-navy';
const SIZES = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];

let product: FullProduct;
let otherColor: FullProduct;
const getVariantId = (size: string) => product.variants.find(({ title }) => title === size)?.id ?? '';

async function fetchNow(handle: string): Promise<FullProduct> {
  const fetchedProduct = await time.finish(productQuery(handle).fetch());
  if (!fetchedProduct) throw new Error('The shop has no such product.');
  return fetchedProduct;
}

beforeAll(async () => {
  await runWithoutScreens();
  [product, otherColor] = [await fetchNow(HANDLE), await fetchNow(OTHER_COLOR_HANDLE)];
});

beforeEach(async () => {
  queryClient.clear();
  await guestWishlistStorage.addProduct(product.id);
});

afterEach(async () => {
  await time.finish(destroyCart());
  await time.skipMinutes(2);
});

/** Returns the details of a product that a tile or a page shows. */
const describeProduct = (shown: CorlaProduct | undefined) =>
  shown && {
    badge: getProductBadge({ product: shown }).badge,
    price: (shown.price ?? shown.minPrice)?.value.toNumber(),
    sizes: getSelectableOptions(shown).flatMap(({ values }) => values.map(({ value }) => value)),
  };

const findIn = (products: readonly (CorlaProduct | null | undefined)[] | null | undefined) =>
  describeProduct(products?.find((each) => each?.id === product.id) ?? undefined);

const lists = {
  'a collection': () =>
    findIn(useProductIndexQuery({ categoryId: 'mens' }).data?.pages.flatMap((page) => page?.products)),
  'a row by id': () => findIn(useDefinedQuery(productsQuery([otherColor.id, product.id])).data),
  'the favorites': () => findIn(useWishlist().wishlistProducts),
  'search results': () =>
    findIn(useProductIndexSearchQuery({ keyword: 'Foley' }).data?.pages.flatMap((page) => page?.products)),
  '"Complete The Look"': () => {
    const [first] = product.ctlProductsData ?? [];
    const ctlProductsData = first && [{ ...first, value: JSON.stringify([product.id]) }];
    return findIn(
      useShopifyMetafieldProducts({ product: { ...otherColor, ctlProductsData } }).data?.ctlProducts,
    );
  },
};
/** Without a product, the page shows "Coming Soon", or that the shop can't be reached. */
const readPage = ({ hasLoadingFailed, product: shown, productLoading }: PDPData) =>
  productLoading && !shown ? undefined : (describeProduct(shown) ?? { isUnreachable: hasLoadingFailed });

const SEVERAL = { categoryIds: ['mens', 'womens'], initialPageSize: 80, pageSize: 80 };

const views = {
  ...lists,
  'several collections': () => {
    const pages = useMultiProductIndexQuery(SEVERAL).data?.pages;
    return findIn(pages?.flatMap((page) => page?.productIndexes.flatMap(({ products }) => products)));
  },
  'its page': () => readPage(usePDP(HANDLE)),
  'its page, by its id': () => readPage(usePDP(product.id)),
  'a page with only the data of a tile': () => {
    useProductIndexQuery({ categoryId: 'mens' });
    const { hasLoadingFailed, product: shown } = usePDP(OTHER_COLOR_HANDLE);
    return shown && { ...describeProduct(shown), hasFailed: hasLoadingFailed };
  },
  'the colors of its tile': () =>
    useDefinedQuery(availableProductsQuery(otherColor.swatches?.map((swatch) => swatch.product) ?? []))
      .data ?? undefined,
};
type View = keyof typeof views;

/** Opens a view, and returns what is visible immediately, and after all responses. */
async function openView(view: View) {
  const shown: unknown[] = [];
  const screen = runHook(() => shown.push(views[view]()));
  await time.until(() => shown.at(-1) !== undefined);
  await time.finish(delay(500));
  screen.close();
  return { atOnce: shown[0], later: shown.at(-1) };
}

const countRequests = async () =>
  (await services.getReceivedRequests()).filter(({ service }) => service === 'storefront').length;

/** The ways in which a shopper returns to a view. */
const visits = {
  'for the first time': async () => queryClient.clear(),
  'by a link, ten minutes later': () => time.skipMinutes(10),
  'from a tile of a reloaded list': async () => {
    const list = await time.finish(productIndexQuery({ categoryId: 'mens' }).fetch());
    const tile = list?.pages.flatMap((page) => page?.products ?? []).find(({ id }) => id === product.id);
    if (tile) removeOutdatedProduct(tile);
  },
  'back from its page': async () => {
    await time.skipMinutes(2);
    await openView('its page');
  },
  "back from its other color's page": () => time.finish(productQuery(OTHER_COLOR_HANDLE).prefetch()),
  'after the product was fetched by its id': async () => {
    await time.finish(productQuery(product.id).fetch({ refetch: 'force' }));
  },
  'after a refused addition': async () => {
    await time.finish(addToCart(getVariantId('M'), product));
    await time.skipMinutes(1);
  },
  'after the notice "sold out and left your bag"': async () => {
    await time.finish(fetchCart());
  },
  'after the notice "sold out" for an expired bag': async () => {
    const bag = getCart(store.getState()) ?? { items: [] };
    await services.setValue('expiredCarts', [bag.id]);
    await time.finish(refillCart(bag));
  },
};

type Row = {
  changed: string;
  isUnreachable?: true;
  /** The sizes that are in the bag. */
  inBag?: readonly string[];
  /** The shop's data at the first visit, by the names of its tables, and its later data. */
  before?: object;
  now: object;
  view: View | readonly View[];
  visit: keyof typeof visits;
  /** The details that are visible immediately. */
  atOnce?: object;
  /** The final details. */
  eventually?: object;
};

const ALL_LISTS = Object.keys(lists) as View[];
const forHandle = (value: unknown, handle = HANDLE) => ({ [handle]: value });
const COMING_SOON = { tags: forHandle(['mens', 'tops', 'coming-soon']) };
const without = (...sizes: string[]) => SIZES.filter((size) => !sizes.includes(size));

const rows: Row[] = [
  {
    changed: 'published',
    before: { withdrawn: [HANDLE] },
    now: {},
    view: 'its page',
    visit: 'after the product was fetched by its id',
    atOnce: { badge: undefined, sizes: SIZES },
  },
  {
    changed: 'restocked',
    before: { stock: forHandle(0) },
    now: {},
    view: 'its page',
    visit: 'by a link, ten minutes later',
    eventually: { badge: undefined, sizes: SIZES },
  },
  {
    changed: '"coming-soon" removed',
    before: COMING_SOON,
    now: {},
    view: 'its page',
    visit: 'by a link, ten minutes later',
    eventually: { badge: undefined, sizes: SIZES },
  },
  {
    changed: 'restocked',
    before: { stock: forHandle(0) },
    now: {},
    view: 'its page',
    visit: 'from a tile of a reloaded list',
    eventually: { badge: undefined, sizes: SIZES },
  },
  {
    changed: '"coming-soon" removed',
    before: COMING_SOON,
    now: {},
    view: 'its page',
    visit: 'from a tile of a reloaded list',
    eventually: { badge: undefined, sizes: SIZES },
  },
  {
    changed: 'price',
    now: { prices: forHandle(4000) },
    view: 'its page',
    visit: 'from a tile of a reloaded list',
    atOnce: { price: 4000 },
  },
  {
    changed: '"coming-soon" added',
    now: COMING_SOON,
    view: ALL_LISTS,
    visit: 'back from its page',
    atOnce: { badge: 'coming-soon' },
  },
  {
    changed: 'price',
    now: { prices: forHandle(4000) },
    view: ALL_LISTS,
    visit: 'back from its page',
    atOnce: { price: 4000 },
  },
  {
    changed: 'one size sold out',
    inBag: ['M'],
    now: { stock: forHandle(0, `${HANDLE}/M`) },
    view: 'its page',
    visit: 'after the notice "sold out" for an expired bag',
    atOnce: { sizes: without('M') },
  },
  {
    changed: 'one size sold out',
    now: { stock: forHandle(0, `${HANDLE}/M`) },
    view: ['its page', 'its page, by its id'],
    visit: 'after a refused addition',
    atOnce: { sizes: without('M') },
  },
  {
    changed: 'withdrawn',
    now: { withdrawn: [HANDLE] },
    view: ALL_LISTS,
    visit: 'after a refused addition',
    atOnce: { badge: 'sold-out' },
  },
  {
    changed: 'withdrawn',
    inBag: ['M'],
    now: { withdrawn: [HANDLE] },
    view: 'a collection',
    visit: 'after the notice "sold out and left your bag"',
    atOnce: { badge: 'sold-out' },
  },
  {
    changed: 'withdrawn',
    now: { withdrawn: [HANDLE] },
    view: ALL_LISTS,
    visit: 'back from its page',
    atOnce: { badge: 'sold-out' },
  },
  {
    changed: 'withdrawn',
    now: { withdrawn: [HANDLE] },
    view: ['its page', 'its page, by its id'],
    visit: 'after a refused addition',
    eventually: { isUnreachable: false },
  },
  {
    changed: 'a size deleted',
    now: { deletedSizes: [`${HANDLE}/M`] },
    view: ALL_LISTS,
    visit: 'back from its page',
    atOnce: { sizes: without('M') },
  },
  {
    changed: 'handle',
    now: { renamed: forHandle('new-name') },
    view: 'its page',
    visit: 'by a link, ten minutes later',
    eventually: { sizes: SIZES },
  },
  {
    changed: 'handle',
    now: { renamed: forHandle('new-name', 'mens') },
    view: 'a collection',
    visit: 'for the first time',
    eventually: { price: 140 },
  },
  {
    changed: 'nothing, but the shop can’t be reached',
    isUnreachable: true,
    now: {},
    view: 'its page',
    visit: 'by a link, ten minutes later',
    eventually: { price: 140, sizes: SIZES },
  },
  {
    changed: 'nothing, but the shop can’t be reached',
    isUnreachable: true,
    now: {},
    view: 'a page with only the data of a tile',
    visit: 'by a link, ten minutes later',
    eventually: { price: 70, hasFailed: true },
  },
  {
    changed: 'another color withdrawn',
    now: { withdrawn: [OTHER_COLOR_HANDLE] },
    view: 'the colors of its tile',
    visit: "back from its other color's page",
    atOnce: expect.not.arrayContaining([OTHER_COLOR_HANDLE]),
  },
  {
    changed: 'another color sold out',
    now: { stock: forHandle(0, OTHER_COLOR_HANDLE) },
    view: 'the colors of its tile',
    visit: "back from its other color's page",
    atOnce: expect.not.arrayContaining([OTHER_COLOR_HANDLE]),
  },
];

async function setShop(tables: object): Promise<void> {
  await services.reset();
  for (const [name, table] of Object.entries(tables)) await services.setValue(name, table);
}

const cases = rows.flatMap((row) => [row.view].flat().map((view) => ({ ...row, view })));

test.each(cases)(
  '$changed: $view, $visit',
  async ({ atOnce, before = {}, inBag = [], isUnreachable, now, view, eventually, visit }) => {
    await setShop(before);
    for (const size of inBag) await time.finish(addToCart(getVariantId(size), product));
    await openView(view);
    await openView('its page');
    await setShop(now);
    await visits[visit]();
    if (isUnreachable) await services.intercept({ service: 'storefront', dropsRequest: true });
    const requestsBefore = await countRequests();
    const details = await openView(view);
    if (atOnce) expect(details.atOnce).toMatchObject(atOnce);
    if (atOnce && view in lists) expect((await countRequests()) - requestsBefore).toBe(0);
    expect(details.later).toMatchObject(eventually ?? atOnce ?? {});
  },
);

test('a page whose request has failed is no longer unreachable once its product has loaded by its id', async () => {
  await services.intercept({ service: 'storefront', status: 500 });
  const page = runHook(() => usePDP(HANDLE).hasLoadingFailed);
  await time.until(() => page.getCurrent());
  await time.finish(delay(1000));
  await services.reset();
  await fetchNow(product.id);
  await time.finish(delay(500));
  expect(page.getCurrent()).toBe(false);
  page.close();
});

test('a page with only the data of a tile shows no price of another currency', async () => {
  await time.finish(productIndexQuery({ categoryId: 'mens' }).fetch());
  await services.intercept({ service: 'storefront', match: '"product"', status: 500 });
  const page = runHook(() => describeProduct(usePDP(HANDLE).product));
  await time.until(() => page.getCurrent()?.price === 140);
  await services.intercept({ service: 'storefront', status: 500 });
  await time.finish(removeQueries(['shopify']));
  await time.finish(delay(500));
  expect(page.getCurrent()).toBeUndefined();
  page.close();
});

test('a cached product opens immediately, even if its refetch is slow: the color of a tile, and a published page', async () => {
  await fetchNow(OTHER_COLOR_HANDLE);
  await time.skipMinutes(2);
  time.delayResponses(5);
  const tile = runHook(() => useSelectedColor(product));
  await time.finish(delay(100));
  void tile.getCurrent().selectColor({ product: OTHER_COLOR_HANDLE, swatch: '' });
  expect(await time.until(() => tile.getCurrent().product.id === otherColor.id)).toBeLessThan(1);
  let isOpen = false;
  void fetchProduct({ id: OTHER_COLOR_HANDLE }).then(() => {
    isOpen = true;
  });
  expect(await time.until(() => isOpen)).toBeLessThan(1);
  tile.close();
  time.delayResponses(0);
});
