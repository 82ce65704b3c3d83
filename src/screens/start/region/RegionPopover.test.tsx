import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RegionPopover } from './RegionPopover';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

test('pressing a region selects it without closing the card, and a press beside the card closes it', async () => {
  const onClose = jest.fn();
  const onSelect = jest.fn();
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <RegionPopover onClose={onClose} onSelect={onSelect} selected="JP" visible />
    </SafeAreaProvider>,
  );
  expect(screen.getByRole('button', { name: 'Japan' })).toBeSelected();
  expect(screen.getByText('Japan')).toHaveStyle({ color: '#d22424' });
  expect(screen.getByText('Canada')).toHaveStyle({ color: '#000000' });
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'Canada' }));
  expect(onSelect.mock.calls).toEqual([['CA']]);
  expect(onClose).not.toHaveBeenCalled();
  await user.press(screen.getByTestId('popover-backdrop'));
  expect(onClose).toHaveBeenCalledTimes(1);
});
