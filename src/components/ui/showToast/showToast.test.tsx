/*
 * Follows a toast from `showToast` through shared state to the host that displays it, and on to
 * its end. Some tests spy on the toast library to check the offsets it receives, others look at
 * the rendered result. The last toast is kept in module state, which outlasts a single test, so
 * each test shows its own after rendering a host.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';
import { Modal } from '@/components/ui/Modal';
import { getTabBarMetrics } from '@/components/ui/tabBarMetrics';
import { fonts } from '@/theme/fonts';
import { showToast } from './showToast';
import { ToastHost } from './ToastHost';

// Jest's fake clock also drives `performance.now()`, by which a toast's end is set, so advancing
// the timers moves both together.
jest.useFakeTimers();

test('a toast appears above the tab bar, in the app’s fonts unless the caller restyles it', async () => {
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
  // While the tab bar is unmeasured, its height counts as 50, which makes the offset 66.
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ bottomOffset: tabBarHeight + 16, position: 'bottom', type: 'success' }),
  );
});

test('a toast at the top begins below the status bar', async () => {
  const show = jest.spyOn(Toast, 'show');
  await render(
    <SafeAreaInsetsContext value={{ bottom: 0, left: 0, right: 0, top: 40 }}>
      <ToastHost />
    </SafeAreaInsetsContext>,
  );
  await act(async () => showToast({ position: 'top', text1: 'Copied', type: 'error' }));
  await screen.findByText('Copied');
  // The status bar's 40 and the edge offset of 16 add up to 56.
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ position: 'top', topOffset: 56, type: 'error' }),
  );
});

test('an expired toast is inaccessible to touches, screen readers and the Tab key', async () => {
  await render(<ToastHost />);
  await act(async () => showToast({ text1: 'Sold out' }));
  await screen.findByText('Sold out');
  // Longer than the four seconds for which a toast is visible.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('Sold out')).toBeNull();
  // The toast library keeps the container mounted after hiding it, so the query must include
  // hidden elements.
  const toast = screen.getByTestId('toastTouchableContainer', { includeHiddenElements: true });
  expect(toast).toHaveProp('focusable', false);
  expect(toast).toHaveStyle({ pointerEvents: 'none' });
});

test('a toast appears above any open window, continues when that closes, and ends once', async () => {
  const createUi = (isOpen: boolean) => (
    <>
      <ToastHost />
      <Modal accessibilityLabel="Sheet" testID="sheet" visible={isOpen}>
        <Text>Sheet</Text>
      </Modal>
    </>
  );
  const { rerender } = await render(createUi(true));
  // Finding the text anywhere is not enough, since the outer host could be showing it behind the
  // sheet.
  const isInSheet = () => within(screen.getByTestId('sheet')).queryByText('Sold out') !== null;
  await act(async () => showToast({ text1: 'Sold out' }));
  await screen.findByText('Sold out');
  expect(isInSheet()).toBe(true);
  // Closing the sheet makes the outer host the topmost again. It shows the same toast for the time
  // that is left, not for a full new period.
  await rerender(createUi(false));
  await screen.findByText('Sold out');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  // Hiding the toast has cleared the shared state, so the sheet's new host has nothing to repeat.
  await rerender(createUi(true));
  expect(screen.queryByText('Sold out')).toBeNull();
});
