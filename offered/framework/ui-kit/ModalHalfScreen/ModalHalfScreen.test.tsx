import type { ModalHalfScreenProps } from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import { useSheetHeight } from '@offered/framework/ui-kit/ModalHalfScreen/useSheetHeight';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { ModalHalfScreen } from './ModalHalfScreen';

const createUi = (props: ModalHalfScreenProps) => (
  <ModalHalfScreen {...props}>
    <Text>Size Chart</Text>
  </ModalHalfScreen>
);
const isOpen = () => screen.queryByText('Size Chart') !== null;
const advanceTime = (time: number) => act(async () => void jest.advanceTimersByTime(time));

test('the caller closes the sheet, which stays visible while it starts to slide out', async () => {
  jest.useFakeTimers();
  const onRequestClose = jest.fn();
  await render(createUi({ onRequestClose, visible: true }));
  await advanceTime(1000);
  fireEvent.press(screen.getByRole('button', { name: 'Close the modal!' }));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);

  await screen.rerender(createUi({ onRequestClose, visible: false }));
  fireEvent.press(screen.getByRole('button', { name: 'Close the modal!' }));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  await advanceTime(99);
  expect(isOpen()).toBe(true);
  await screen.rerender(createUi({ visible: true }));
  await advanceTime(1000);
  expect(isOpen()).toBe(true);

  await screen.rerender(createUi({ visible: false }));
  await advanceTime(100);
  expect(isOpen()).toBe(false);
  jest.useRealTimers();
});

test("keeps a custom height until the window's height changes", async () => {
  const { height, ...window } = Dimensions.get('window');
  const resize = (next: number) => act(async () => Dimensions.set({ window: { ...window, height: next } }));
  const sheet = await renderHook(
    ({ customHeight }: { customHeight?: number }) => useSheetHeight(customHeight),
    {
      initialProps: {},
    },
  );
  expect(sheet.result.current).toBe(height / 2);
  for (const [customHeight, expected] of [
    [600, 600],
    [undefined, 600],
    [300, 300],
  ]) {
    await sheet.rerender({ customHeight });
    expect(sheet.result.current).toBe(expected);
  }
  await resize(1000);
  expect(sheet.result.current).toBe(500);
  await sheet.rerender({ customHeight: 320 });
  expect(sheet.result.current).toBe(320);
  await resize(height);
});
