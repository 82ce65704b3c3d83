import { recorded } from '@platform/recorded';
import { act } from '@testing-library/react-native';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { openApp, wait } from '@/navigation/testing/app';
import { getShown } from '@/navigation/testing/screens';

jest.useFakeTimers();

test('each screen is reported once when it comes up, except for stories', async () => {
  await openApp({}, '/shop');
  const steps = [
    () => getShown().navigator.push('/shop/PDP/abc'),
    () => navigationRef.setParams({ id: 'abc', size: 'M' }),
    () => getShown().navigator.open('/discover/new-season'),
    () => getShown().navigator.pop(),
  ];
  for (const step of steps) {
    await act(async () => step());
    await wait();
  }
  const reports = recorded.flatMap(({ call, args }) => (call === 'screen_view' ? args : []));
  expect(reports).toMatchObject([
    { screen_name: 'shop', previous_route_name: undefined },
    { screen_name: 'shop/PDP/abc', previous_route_name: 'ShopHome' },
    { screen_name: 'discover', previous_route_name: 'ShopPDP' },
    { screen_name: 'discover', previous_route_name: 'DiscoverStory' },
  ]);
  expect(getLeafRoute(getRootState())?.name).toBe('DiscoverHome');
});
