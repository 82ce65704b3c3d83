import './browserWindow';
// Imported here so that its loading doesn't count as the test's time.
import '@/navigation/home/HomeRoot';

import { act, cleanupAsync, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { AppNavigation } from '@/navigation/AppNavigation';
import { getLeafRoute, type NavigatorState } from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { type RootState, reducers } from '@/state/store';

jest.mock('@/navigation/screens', () => require('./screens'));
jest.mock('@/navigation/tabScreens', () => require('./screens'));

/** A partial state of the store. */
type State = { [S in keyof RootState]?: Partial<RootState[S]> };

const rootReducer = combineReducers(reducers);
const initialState = rootReducer(undefined, { type: 'account/cleared' });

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

/** Advances fake timers, and waits for renders, animation frames and lazy screens. */
export const wait = (milliseconds = 50) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Starts the navigation with this state, by default for a guest who has passed the start gate. Ends a previous run. */
export async function openApp(state: State = {}, path = '/') {
  await cleanupAsync();
  history.replaceState(history.state, '', path);
  const store = legacy_createStore(reduce, change(guest, state));
  await render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <AppNavigation />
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

/** Returns the names of the screens in the root stack and in the selected tab. */
export function getStacks(): { root: string; tab: string } {
  const state = getRootState();
  const home = state?.routes.find(({ name }) => name === 'Home')?.state;
  return { root: describeRoutes(state), tab: describeRoutes(home?.routes[home.index ?? 0]?.state) };
}

export const getVisibleParams = (): object => ({ ...getLeafRoute(getRootState())?.params });
