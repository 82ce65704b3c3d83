import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { addToCart } from '@/customer/cart/cart';
import { type Announcement, listReachable } from './screenReader';

// Renders these pages as for a screen reader.
jest.mock('@platform/device/screenReader', () => ({ useScreenReader: () => true }));
jest.mock('@platform/layout/readingOrder', () =>
  jest.requireActual('../../platform/layout/readingOrder.android'),
);

type Rendered = Exclude<NonNullable<ReturnType<typeof screen.toJSON>>, readonly unknown[]> | string;

const getText = (rendered: Rendered): string =>
  typeof rendered === 'string' ? rendered : (rendered.children ?? []).map(getText).join('');

/**
 * Returns everything that is announced, in the order in which it is rendered. Each scroll view has more content than
 * fits.
 */
function listAnnouncements(rendered: Rendered, scrollViews: readonly Rendered[] = []): Announcement[] {
  if (typeof rendered === 'string') return [];
  const { children, props, type } = rendered;
  const text = props.accessibilityLabel || (type === 'Text' && getText(rendered));
  const innerScrollViews = type === 'RCTScrollView' ? [...scrollViews, rendered] : scrollViews;
  return text
    ? [{ scrollableAncestors: innerScrollViews, text }]
    : (children ?? []).flatMap((child) => listAnnouncements(child, innerScrollViews));
}

test.each([
  ['/shop/PDP/wadden-runner-pine', '13', 'Add to Bag', 'Description'],
  ['/cart', 'Remove', 'Checkout', 'Add a Gift Bag Set'],
  ['/drawingsLaunched/403', 'Terms & Conditions', 'Select a Size', 'You May Also Like'],
  ['/id/pindex/denim', '• While it lasts', 'Filter & Sort', 'The Denim Room'],
])(
  'at %s, a screen reader goes from "%s" to "%s" in the bar, and then to "%s"',
  async (path, ...expectedOrder) => {
    await openScreen(path, 'june');
    if (path === '/cart') {
      const { fetchProduct } = await import('@/commerce/storefront/shop');
      const product = await fetchProduct('wadden-runner-pine');
      await act(() => addToCart(product.variants[2]?.id ?? '', product));
    }
    // The button requires a size, unless one is selected or the member's own has loaded by now.
    if (path.includes('/PDP/')) fireEvent.press(await screen.findByRole('button', { name: '13' }));
    const getAnnouncements = () =>
      [screen.toJSON()].flat().flatMap((rendered) => (rendered ? listAnnouncements(rendered) : []));
    await waitFor(() =>
      expect(listReachable(getAnnouncements()).join('\n')).toContain(expectedOrder.join('\n')),
    );
  },
);

test('a product can’t be added a second time by the bar’s button while the one inside the page adds it', async () => {
  const { services } = await openScreen('/shop/PDP/wadden-runner-pine');
  await services.intercept({ service: 'storefront', match: 'cartCreate', hang: true });
  fireEvent.press(await screen.findByRole('button', { name: '13' }));
  // Between them are those of other products.
  const findButtons = () => screen.findAllByRole('button', { name: 'Add to Bag' });
  const [first = screen.root] = await findButtons();
  fireEvent.press(first);
  await waitFor(async () => expect((await findButtons()).at(-1)).toBeBusy());
});
