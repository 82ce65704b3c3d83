import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act } from '@testing-library/react-native';
import { dismissAllModals, showModal } from '@/navigation/modals/showModal';
import { getLeafRoute } from './linking/navigatorState';
import { getRootState, navigationRef } from './navigationRef';
import { openApp, wait } from './testing/app';
import { openDeepLink } from './testing/browserWindow';
import { getVisibleScreen } from './testing/screens';

jest.useFakeTimers();

test('each screen except stories is reported once when it appears', async () => {
  const { change } = await openApp({ flags: { hasPassedStartGate: false } }, '/shop');
  await wait(200);
  await change({ flags: { hasPassedStartGate: true } });
  await wait(200);
  const actions = [
    () => getVisibleScreen().navigator.push('/shop/PDP/abc'),
    () => navigationRef.setParams({ id: 'abc', size: 'M' }),
    () => void showModal(() => null),
    dismissAllModals,
    () => getVisibleScreen().navigator.open('/discover/new-season'),
    () => getVisibleScreen().navigator.push('/discover/cart'),
    () => getVisibleScreen().navigator.open('/discover?initialTabIndex=1'),
    () => navigationRef.setParams({ discoverFeedTabIndex: 0 }),
  ];
  for (const action of actions) {
    await act(async () => action());
    await wait(200);
  }
  const reports = recordedCalls.flatMap(({ call, args }) => (call === 'screen_view' ? args : []));
  expect(reports).toMatchObject([
    { screen_name: 'StartGate', previous_route_name: undefined },
    { screen_name: 'shop', previous_route_name: 'StartGate' },
    { screen_name: 'shop/PDP/abc', previous_route_name: 'ShopHome' },
    { screen_name: 'discover/cart', previous_route_name: 'DiscoverStory' },
    { screen_name: 'for_you', previous_route_name: 'DiscoverCart' },
    { screen_name: 'discover', previous_route_name: 'DiscoverHome' },
  ]);
  expect(getLeafRoute(getRootState())?.name).toBe('DiscoverHome');
});

test('reports omit the secret number of a gift', async () => {
  await openApp({}, '/shop');
  recordedCalls.length = 0;
  await act(async () => openDeepLink('corla://id/nibbet/qr?redeem=GIFT-4711&title=Nibbet'));
  await wait(200);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ params: { redeem: 'GIFT-4711' } });
  const sent = JSON.stringify(recordedCalls);
  expect(sent).toContain('nibbet/qr');
  expect(sent).not.toContain('GIFT-4711');
});
