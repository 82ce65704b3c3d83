import './page';
// Loaded with the test and not in its time.
import '@/navigation/home/HomeRoot';

import { PortalProvider } from '@gorhom/portal';
import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { AppNavigation } from '@/navigation/AppNavigation';
import { getLeafRoute, type NavigatorState } from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { type RootState, reducers } from '@/state/store';

// It speaks to the page that a browser draws, and complains where there is none.
jest.mock('@platform/hiddenScreens', () => ({}));
jest.mock('@/navigation/screens', () => require('./screens'));
jest.mock('@/navigation/tabScreens', () => require('./screens'));

// The toolkit loads its parts when they are first drawn.
jest.setTimeout(30_000);

/** The slices to begin with, each as far as it matters. */
type State = { [S in keyof RootState]?: Partial<RootState[S]> };

const slices = combineReducers(reducers);
const initialState = slices(undefined, { type: '' });

function change(state: RootState, changed: State): RootState {
  const entries = Object.entries(state).map(([slice, value]) => [
    slice,
    { ...value, ...Reflect.get(changed, slice) },
  ]);
  return Object.fromEntries(entries);
}

const guest = change(initialState, {
  auth: { status: 'unauthenticated' },
  flags: { hasPassedStartGate: true },
});

type Action = { type: string; changed?: State };

const reduce = (state: RootState = guest, { changed = {} }: Action): RootState => change(state, changed);

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** Lets timers, frames and lazy screens catch up. Needs fake timers. */
export const wait = (milliseconds = 50) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Draws the navigation over a state of the store, by default that of a guest past the start gate. */
export async function openApp(state: State = {}, path = '/') {
  history.replaceState(history.state, '', path);
  const store = legacy_createStore(reduce, change(guest, state));
  await render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <PortalProvider>
          <AppNavigation />
        </PortalProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  await wait();
  return {
    change: async (changed: State) => {
      await act(async () => void store.dispatch({ type: 'CHANGE', changed }));
      await wait();
    },
  };
}

const describeRoutes = (state?: NavigatorState): string =>
  (state?.routes ?? []).map(({ name }) => name).join(' ');

/** The names of the root stack's screens, and of those in the tab on show. */
export function getStacks(): { root: string; tab: string } {
  const state = getRootState();
  const home = state?.routes.find(({ name }) => name === 'Home')?.state;
  return { root: describeRoutes(state), tab: describeRoutes(home?.routes[home.index ?? 0]?.state) };
}

export const getShownParams = (): object => ({ ...getLeafRoute(getRootState())?.params });
