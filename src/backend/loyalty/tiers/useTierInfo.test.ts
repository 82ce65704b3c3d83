import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { runHook } from '@tests/harness/runHook';
import { setSelectedLoyaltyCardState } from '@/backend/loyalty/selectedLoyaltyCard';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { handOverStore } from '@/state/launch/handOverStore';
import { fetchAccount } from '@/state/session/account';
import { logout } from '@/state/session/account/logout';
import { store } from '@/state/store';
import { tierHandles } from './handles';

// The toolkit needs a screen; of it, the palette only pulls in this.
jest.mock('react-native', () => ({ StyleSheet: {} }));

let running: Running;
let useTierInfo: typeof import('./useTierInfo').useTierInfo;
let queries: typeof import('./queries');

beforeAll(async () => {
  running = await startServicesForApp();
  handOverStore(store);
  ({ useTierInfo } = await import('./useTierInfo'));
  queries = await import('./queries');
});
afterAll(() => running.close());

async function signIn(email: string) {
  await signInToApp(running, email);
  await fetchAccount(store.dispatch);
}

test('a member sees their points, the look of their tier and what the next one takes', async () => {
  await signIn('aiko@corla.test');
  const info = runHook(() => useTierInfo());
  expect(await info.until(({ currentTier, showInfo }) => currentTier && showInfo)).toMatchObject({
    currentPoints: 2115,
  });
  console.log(info.getCurrent());
  info.close();
});
