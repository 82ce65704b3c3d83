// An address and a history, before any part of the app looks for them.
import '@/navigation/testing/page';
// Loaded with the test and not in its time.
import '@/navigation/home/HomeRoot';
import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { act, cleanup, configure, render } from '@testing-library/react-native';
import { App } from '@/app/App';
import { onLaunchApp } from '@/app/launch/onLaunchApp';
import { queryClient } from '@/core/query/queryClient';
import { setStoreFlag } from '@/core/store/flags';
import { logout } from '@/customer/signOut/logout';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { parsePathToTabTarget } from '@/navigation/navigator/parsePath';
import { getSharedScreenName } from '@/navigation/routes';
import { getTabScreen } from '@/navigation/tabScreens';
import { store } from '@/state/store';

// What a screen needs may have to be translated first, which takes its time on a busy machine.
jest.setTimeout(180_000);
configure({ asyncUtilTimeout: 20_000 });

// It speaks to the page that a browser draws, and complains where there is none.
jest.mock('@platform/hiddenScreens', () => ({}));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 47, right: 0, bottom: 34, left: 0 },
  },
}));

// Lists draw the rows that they have room for, and here nothing can be measured.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const measure = (height: number) => () => ({ x: 0, y: 0, width: 390, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: measure(844),
    measureFirstChildLayout: measure(844),
    measureItemLayout: measure(200),
  };
});

// The toolkit's own has no network here.
globalThis.fetch = Reflect.get(globalThis, 'originalfetch');

let services: Running;

beforeAll(async () => {
  services = await startServicesForApp();
});

afterEach(async () => {
  await cleanup();
  await logout(store.dispatch);
  queryClient.clear();
  await services.reset();
});

afterAll(() => services.close());

/** A test that waits for a text cannot wait while the screen's code is translated: nothing else runs then. */
async function loadScreen(path: string): Promise<void> {
  const name = parsePathToTabTarget(path)?.leafRoute?.name;
  if (name) await getTabScreen(getSharedScreenName(name) ?? name).component.prefetch();
}

/**
 * Opens the whole app at a path, as a guest past the gate or as one of the customers of the local services ("june",
 * say). Everything is real; find what is drawn with `screen` of the testing library.
 *
 *     await openScreen('/shop/PDP/linen-shirt', 'june');
 *     fireEvent.press(await screen.findByText('Add to Bag'));
 *
 * To see a screen while a service fails, open another one, give `services.order({ service: 'vosk', status: 503 })`, and
 * go on with `sendLink('corla://id/moments')`.
 */
export async function openScreen(path: string, member?: string) {
  await loadScreen(path);
  history.replaceState(history.state, '', path);
  if (member) await signInToApp(services, `${member}@corla.test`);
  await onLaunchApp(store);
  setStoreFlag(store.dispatch, 'hasPassedStartGate', true);
  await render(<App />);
  // From here on the app changes by itself, as it does on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  return {
    services,
    store,
    /** The route on show, and what it was given. */
    getRoute: () => getLeafRoute(getRootState()),
    /** Waits for what the app does by itself. */
    settle: (milliseconds = 50) =>
      act(() => new Promise<void>((resolve) => void setTimeout(resolve, milliseconds))),
  };
}
