import { env } from '@framework/env/env';
import { act } from '@testing-library/react-native';
import { getStacks, getVisibleParams, openApp, wait } from '@/navigation/testing/app';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { getVisibleScreen } from '@/navigation/testing/screens';

jest.useFakeTimers();

const site = env.corla.baseUrl.US;

/** Follows the link of a web page, which has no effect if the app has no screen for it. */
const followPageLink = (url: string) => {
  const { findAppLink, openAppLink } = getVisibleScreen().webPageActions;
  const link = findAppLink(url);
  if (link) openAppLink(link);
};

const openLink = async (openAppLink: () => void) => {
  act(() => void openAppLink());
  await wait();
  return { params: getVisibleParams(), tab: getStacks().tab };
};

test.each<[path: string, tab: string, params: object]>([
  ['/products/tee?variant=1#reviews', 'DrawingsPDP', { id: 'tee' }],
  ['/products/%E9%9D%B4', 'DrawingsPDP', { id: '靴' }],
  ['/collections/new/products/tee', 'DrawingsPDP', { categoryId: 'new', id: 'tee' }],
  ['/collections/mens/best', 'DrawingsPIP', { categoryId: 'mens' }],
  ['/collections/types-of-denim', 'DrawingsPIP', { categoryId: 'types-of-denim' }],
  ['/collections/vendors?q=Moss%20%26%20Ember', 'DrawingsPIP', { categoryId: 'moss-ember' }],
  ['/collections/all', 'ShopHome', {}],
  ['/app/earlyAccess', 'EarlyAccess', {}],
  ['/pages/corla-app?target=%2Fproducts%2Ftee%23reviews', 'DrawingsPDP', { id: 'tee' }],
])('%s opens the same screen from an e-mail and from a web page', async (path, screen, params) => {
  const url = site + path;
  await openApp({}, '/drawings');
  const fromEmail = await openLink(() => openDeepLink(url));
  expect(fromEmail).toMatchObject({ params });
  expect(fromEmail.tab?.split(' ').at(-1)).toBe(screen);
  await openApp({}, '/drawings');
  expect(await openLink(() => followPageLink(url))).toEqual(fromEmail);
});

test('a product link from the Japanese web site opens in the app', async () => {
  await openApp({}, '/drawings');
  const { params } = await openLink(() => followPageLink(`${site}/ja/products/tee`));
  expect(params).toEqual({ id: 'tee' });
});

test.each([
  `${site}/account/orders`,
  `${site}/cart/c/1`,
  `${site}/collections/`,
  `${site}/collections/types?q=Candles`,
  `${site}/pages/corla-app`,
  `${site}/share?address=${site}/products/tee`,
  'https://elsewhere.test/products/tee',
])('the web view itself loads %s', async (url) => {
  await openApp();
  expect(getVisibleScreen().webPageActions.findAppLink(url)).toBeUndefined();
});
