import { act, render, screen } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';
import { getTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';
import { fonts } from '@/theme/fonts';
import { showToast } from './showToast';
import { ToastHost } from './ToastHost';

jest.useFakeTimers();

test('a toast stands above the tab bar, in the app’s type unless the caller restyles it', async () => {
  const show = jest.spyOn(Toast, 'show');
  await render(<ToastHost />);
  await act(async () => showToast({ text1: 'Sold out', text1Style: { color: 'red' }, text2: 'Size 8' }));

  expect(await screen.findByText('Sold out')).toHaveStyle({
    color: 'red',
    fontFamily: fonts['secondary-bold'],
    fontSize: 13,
  });
  expect(screen.getByText('Size 8')).toHaveStyle({ fontFamily: fonts.secondary, fontSize: 12 });
  const { tabBarHeight } = getTabBarMetrics();
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ bottomOffset: tabBarHeight + 16, position: 'bottom', type: 'success' }),
  );

  await act(async () => showToast({ position: 'top', text1: 'Copied', type: 'error' }));
  await screen.findByText('Copied');
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ position: 'top', topOffset: 16, type: 'error' }),
  );
});
