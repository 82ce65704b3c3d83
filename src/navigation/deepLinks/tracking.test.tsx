import { recorded } from '@platform/recorded';
import { act } from '@testing-library/react-native';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { openApp, wait } from '@/navigation/testing/app';
import { sendLink } from '@/navigation/testing/page';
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

test("nobody is told a gift's number, which is enough to redeem it", async () => {
  await openApp({}, '/shop');
  recorded.length = 0;
  await act(async () => sendLink('corla://id/nibbet/qr?redeem=GIFT-4711&title=Nibbet'));
  await wait(100);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ params: { redeem: 'GIFT-4711' } });
  const told = JSON.stringify(recorded);
  expect(told).toContain('nibbet/qr');
  expect(told).not.toContain('GIFT-4711');
});
