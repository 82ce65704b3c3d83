import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { addToCart } from '@/customer/cart/cart';
import { listReached, type Stop } from './reading';

// These pages are drawn as a phone draws them for a screen reader.
jest.mock('@platform/device/screenReader', () => ({ useScreenReader: () => true }));
jest.mock('@platform/layout/readingPlace', () =>
  jest.requireActual('../../platform/layout/readingPlace.android'),
);

type Drawn = Exclude<NonNullable<ReturnType<typeof screen.toJSON>>, readonly unknown[]> | string;

const getText = (drawn: Drawn): string =>
  typeof drawn === 'string' ? drawn : (drawn.children ?? []).map(getText).join('');

/** All that is told, in the order in which it is drawn. Each view that scrolls has more than it shows. */
function listTold(drawn: Drawn, around: readonly Drawn[] = []): Stop[] {
  if (typeof drawn === 'string') return [];
  const { children, props, type } = drawn;
  const text = props.accessibilityLabel || (type === 'Text' && getText(drawn));
  const scrolled = type === 'RCTScrollView' ? [...around, drawn] : around;
  return text ? [{ scrolled, text }] : (children ?? []).flatMap((child) => listTold(child, scrolled));
}

test.each([
  ['/shop/PDP/wadden-runner-pine', '13', 'Add to Bag', 'Description'],
  ['/cart', 'Remove', 'Checkout', 'Add a Gift Bag Set'],
  ['/drawingsLaunched/403', 'Terms & Conditions', 'Select a Size', 'You May Also Like'],
  ['/id/pindex/denim', '• While it lasts', 'Filter & Sort', 'The Denim Room'],
])('at %s, a swipe leads from "%s" to "%s" in the bar, and on to "%s"', async (path, ...way) => {
  const { store } = await openScreen(path, 'june');
  if (path === '/cart') {
    const { shopifyDataSourcePromise } = await import('@/commerce/storefront/dataSources');
    const product = await (await shopifyDataSourcePromise).fetchProduct({ id: 'wadden-runner-pine' });
    await act(() => addToCart(store.dispatch, product.variants[2]?.id ?? '', product));
  }
  const getReached = () => [screen.toJSON()].flat().flatMap((drawn) => (drawn ? listTold(drawn) : []));
  await waitFor(() => expect(listReached(getReached()).join('\n')).toContain(way.join('\n')));
});
