import '@/navigation/testing/browserWindow';
import { portalComponents } from '@framework/engagement/portals';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { ScrollView, View } from 'react-native';
import { fetchVoskCustomer, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { addToCart } from '@/customer/cart/cart';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { invalidateQueries } from '@/state/query/invalidateQueries';

/** Replaces the app's first screen with one that renders every portal as a post would. */
function mockPage() {
  return (
    <ScrollView>
      {Object.entries(portalComponents).map(([id, Portal]) => (
        <View key={id} testID={id}>
          <Portal />
        </View>
      ))}
    </ScrollView>
  );
}
jest.mock('@/screens/discover/DiscoverHome/DiscoverHome', () => {
  // Loaded late, because the feed's client reads its service's URL when it loads.
  jest.requireActual('./registerPortals');
  return { __esModule: true, default: mockPage };
});

const getPortal = (name: string) => within(screen.getByTestId(`${name}-portal`));

/** A text that each portal shows to June, in the store at Harbor Street. */
const memberPortals = {
  achievements: 'In Person',
  moments: 'The Stair with the Squeak',
  brands: 'Your Favorite Brands',
  drawings: 'Drawings Entered',
  earlyaccess: 'Spring Preview',
  'nibbet-punch-card': 'Scan My Code',
  'order-history': 'Your Recent Orders',
  wishlist: 'Your Favorites',
};
const publicPortals = {
  mybag: 'In Your Bag',
  'recently-viewed-carousel': 'Recently Viewed',
  'mens-footwear-byl-carousel': 'Because You Like',
};

type App = Awaited<ReturnType<typeof openScreen>>;

async function openPortals(member?: string): Promise<App> {
  const app = await openScreen('/discover', member);
  await screen.findByTestId('mybag-portal');
  return app;
}

/** Moves the shopper into a store, with a product that was recently viewed and is in the bag. */
async function visitStore(): Promise<void> {
  const { fetchProduct, fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens-sneakers', pageData: { limit: 1 } });
  const product = await fetchProduct(products[0]?.id ?? '');
  const { id = '' } = product.variants.find(({ available }) => available) ?? {};
  await setStorageValue(AsyncStorageKeys.RecentlyViewedItems, [product.id]);
  await invalidateQueries(['local', 'recently-viewed']);
  await act(() => addToCart(id, product, 3));
  await act(async () => {
    setStoreFlag('lastZoneInfo', { customData: { store: 'harbor-street' } });
  });
}

/** Returns the names of the events reported from the feed. */
const getEvents = () => recordedCalls.flatMap(({ call }) => (call.startsWith('for_you_') ? call : []));

beforeEach(() => void recordedCalls.splice(0));
afterEach(() => deleteStorageValue(AsyncStorageKeys.RecentlyViewedItems));

test('the portals show a member’s own content, and an order opens from its portal', async () => {
  const app = await openPortals('june');
  await visitStore();
  const june = await fetchVoskCustomer();
  if (!june) throw new Error('The member is missing.');
  await act(async () => voskCustomerQuery().write({ ...june, preferredBrands: ['Tarn', 'unheard-of'] }));
  for (const [name, text] of Object.entries({ ...memberPortals, ...publicPortals })) {
    await getPortal(name).findByText(text);
  }
  // One image for the product, although its quantity is 3.
  expect(getPortal('mybag').getAllByRole('image')).toHaveLength(1);
  expect(getPortal('brands').getAllByRole('button')).toHaveLength(2);

  const [order] = getPortal('order-history').getAllByText('Check Order Status');
  if (order) fireEvent.press(order);
  await waitFor(() => expect(app.getRoute()?.name).toBe('DiscoverOrderDetails'));
  expect(getEvents()).toEqual(['for_you_orders_view_order_details']);
});

test('shows a pending entry that is older than all decided ones', async () => {
  await openScreen('/shop', 'june', { laterEntries: Array(26).fill([10, 'LOST']) });
  await screen.findByText('LOYALTY');
  openDeepLink('corla://discover');
  await screen.findByTestId('drawings-portal');
  await getPortal('drawings').findByText('Drawings Entered');
});

test('a guest sees the portals with content from the device, and no gaps for the others', async () => {
  await openPortals();
  await visitStore();
  for (const [name, text] of Object.entries(publicPortals)) await getPortal(name).findByText(text);
  const { wishlist, ...emptyPortals } = memberPortals;
  for (const name of Object.keys(emptyPortals)) {
    expect(screen.getByTestId(`${name}-portal`)).toBeEmptyElement();
  }
  await getPortal('wishlist').findByText('An empty shelf is a start');
});

test('renders nothing for portals whose content fails to load', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  await app.services.intercept({ service: 'vosk', status: 503, delayMs: 300 });
  openDeepLink('corla://discover');
  await screen.findByText('Early Access');
  await visitStore();
  await waitFor(() => {
    for (const name of Object.keys(memberPortals)) {
      expect(screen.getByTestId(`${name}-portal`)).toBeEmptyElement();
    }
  });
});

test('early-access offers are shown in groups, and a group that could not be loaded can be loaded again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { getRoute, services } = await openPortals('june');
  await getPortal('earlyaccess').findByText('Spring Preview');
  await services.intercept({ service: 'vosk', match: 'EXPIRED', status: 500, times: 1 });
  fireEvent.press(getPortal('earlyaccess').getByText('Expired'));
  fireEvent.press(await getPortal('earlyaccess').findByText('Retry'));
  const expired = await getPortal('earlyaccess').findByLabelText('The Linen Edit');
  fireEvent.press(expired);
  expect(getRoute()?.name).toBe('DiscoverHome');
  fireEvent.press(getPortal('earlyaccess').getByText('Live'));
  fireEvent.press(await getPortal('earlyaccess').findByLabelText('Spring Preview'));
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverLoyaltyPIP'));
  expect(getEvents()).toEqual(['for_you_early_access_tapped_expired', 'for_you_early_access_tapped_live']);
});

test('a member without favorites sees the story for their preferred clothing line', async () => {
  await openPortals('sam');
  await getPortal('wishlist').findByText('An empty shelf is a start');
  // A pending response would overwrite the test's own.
  await act(() => customerTagsQuery().fetch());
  for (const [tags, title] of [
    [['clothingline:Menswear'], 'Nothing here yet. Patience'],
    [['menswear'], 'An empty shelf is a start'],
    [['clothingline:womenswear'], 'Room for something you love'],
    [['clothingline:womenswear', 'clothingline:menswear'], 'An empty shelf is a start'],
  ] as const) {
    await act(async () => customerTagsQuery().write([...tags]));
    await getPortal('wishlist').findByText(title);
  }
});
