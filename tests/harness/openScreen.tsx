// Must come first, since parts of the app need a URL and a history as they load.
import '@/navigation/testing/browserWindow';
// Imported here so that its loading doesn't count toward the test's timeout.
import '@/navigation/home/HomeRoot';
import { markCheckoutClosed } from '@platform/vendors/checkoutEvents';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { act, cleanupAsync, fireEvent, render, screen } from '@testing-library/react-native';
import { queryClient } from '@/core/query/queryClient';
import { setStoreFlag } from '@/core/store/flags';
import { logout } from '@/customer/signOut/logout';
import { parsePathToTabTarget } from '@/navigation/linking/destination';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { getTabRoute } from '@/navigation/routes';
import { prefetchScreen } from '@/navigation/tabScreens';
import { App } from '@/shell/App';
import { launchApp } from '@/shell/launch/launchApp';
import { store } from '@/state/store';

// A screen's code may have to be compiled first, which is slow on a busy machine.
jest.setTimeout(180_000);

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 47, right: 0, bottom: 34, left: 0 },
  },
}));

// Lists render only the rows that fit, but component tests have no layout to measure.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const returnSize = (height: number) => () => ({ x: 0, y: 0, width: 390, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: returnSize(844),
    measureFirstChildLayout: returnSize(844),
    // Taller than on a phone, since the window of these tests fits twice as many columns.
    measureItemLayout: returnSize(600),
  };
});

const services = connectApp();

afterEach(async () => {
  await cleanupAsync();
  markCheckoutClosed();
  // The app logs the requests that this cancels.
  const { error } = console;
  console.error = () => {};
  await logout();
  queryClient.clear();
  await services.reset();
  console.error = error;
});

/**
 * Loads the screen's code before the test, since queries would time out while code is compiled. Home loads that of the
 * shop automatically.
 */
async function loadScreen(path: string): Promise<void> {
  const route = getTabRoute(parsePathToTabTarget(path)?.leafRoute.name);
  if (route) await prefetchScreen(route.screen);
  await prefetchScreen('ShopHome');
}

/**
 * Opens the whole app at a path, as a guest who has passed the gate, or as one of the customers of the local services,
 * such as "june". Nothing is mocked. Use `screen` of the testing library to find elements.
 *
 * await openScreen('/shop/PDP/wadden-runner-pine', 'june');
 * fireEvent.press(await screen.findByText('Add to Bag'));
 *
 * To see a screen while a service fails, open another one, call `services.intercept({ service: 'vosk', status: 503 })`,
 * and then `openDeepLink('corla://id/moments')`.
 *
 * `values` are set at the services before the app starts, since the app preloads data of hidden screens.
 */
export async function openScreen(path: string, member?: string, values: Record<string, unknown> = {}) {
  for (const [name, value] of Object.entries(values)) await services.setValue(name, value);
  await loadScreen(path);
  history.replaceState(history.state, '', path);
  if (member) await authorizeCustomer(services, `${member}@corla.test`);
  await launchApp();
  setStoreFlag('hasPassedStartGate', true);
  await render(<App />);
  // From here on the app may update without `act`, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  return {
    services,
    store,
    /** The visible route with its parameters. */
    getRoute: () => getLeafRoute(getRootState()),
    /** Waits for updates that the app makes automatically. */
    settle: (milliseconds = 50) =>
      act(() => new Promise<void>((resolve) => void setTimeout(resolve, milliseconds))),
  };
}

/** Presses a text as soon as it appears. */
export const press = async (text: string) => fireEvent.press(await screen.findByText(text));

/** Presses a button as soon as it is enabled. */
export const pressButton = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { disabled: false, name }));
