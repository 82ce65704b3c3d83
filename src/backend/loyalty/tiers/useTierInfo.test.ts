import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { setSelectedLoyaltyCardState } from '@/backend/loyalty/selectedLoyaltyCard';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { tierHandles } from './records';

// Mocked because React Native needs a screen, and only the palette uses it here.
jest.mock('react-native', () => ({ StyleSheet: {} }));

const services = connectApp();
let useTierInfo: typeof import('./useTierInfo').useTierInfo;
let queries: typeof import('./queries');

beforeAll(async () => {
  injectStore();
  ({ useTierInfo } = await import('./useTierInfo'));
  queries = await import('./queries');
});

async function signIn(email: string) {
  await authorizeCustomer(services, email);
  await fetchAccount();
}

afterEach(() => logout());

test.each([
  [
    'aiko@corla.test',
    {
      currentPoints: 2115,
      pointsUntilNextTier: 2885,
      customerTiers: [tierHandles.indigo],
      isBlackTier: false,
      rulesAndPrivilegesURL: expect.stringContaining('special-program-students'),
      tierBackground: expect.stringContaining('tier__indigo.jpg'),
      tierColor: '#3D5474',
      secondaryHexColor: '#EBC98F',
      nibbetCardConfig: expect.objectContaining({ scan_button_color: '#3D5474' }),
    },
  ],
  [
    'june@corla.test',
    {
      tierBackground: expect.stringContaining('tier__ember-family.jpg'),
    },
  ],
  ['sam@corla.test', { isBlackTier: true, tierColor: '#C9A25B', secondaryHexColor: '#000000' }],
  ['noor@corla.test', { pointsUntilNextTier: undefined }],
])('points, tier and programs of %s', async (email, expected) => {
  await signIn(email);
  const info = runHook(() => useTierInfo());
  const current = await info.until(
    (value) => value.currentTier && value.customerTiers && value.specialPrograms.length,
  );
  expect(current).toMatchObject({ ...expected, memberSinceYear: expect.any(Number) });
  setSelectedLoyaltyCardState({ handle: 'card', hexColor: '#123456' });
  expect(await info.until(({ tierColor }) => tierColor === '#123456')).toMatchObject({
    currentTier: current.currentTier,
    tierBackground: current.tierBackground,
  });
  setSelectedLoyaltyCardState({});
  info.close();
});

test('the text of achievements is translated only if the app is in Japanese', async () => {
  const english = runHook(() => queries.useShopifyAchievementTranslationsQuery());
  await english.until(({ fetchStatus }) => fetchStatus === 'idle');
  expect(english.getCurrent().data).toBeUndefined();
  english.close();

  Object.defineProperty(navigator, 'languages', { value: ['ja'], configurable: true });
  await setStorageValue(AsyncStorageKeys.Region, 'JP');
  await fetchAndSyncLocale();
  const japanese = runHook(() => queries.useShopifyAchievementTranslationsQuery());
  const { data } = await japanese.until((current) => current.data);
  expect(readMetaobjects(data)).toContainEqual(
    expect.objectContaining({ handle: 'achievement__birthday', name: expect.stringMatching(/[ぁ-ん一-龯]/) }),
  );
  japanese.close();
});
