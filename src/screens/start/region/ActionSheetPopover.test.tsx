import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ActionSheetPopover, type PopoverAction } from './ActionSheetPopover';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

const RED = '#d22424';
const actions: PopoverAction[] = [
  { id: 'keep', title: 'Keep' },
  { id: 'hide', title: 'Hide', textColor: 'blue' },
  { id: 'delete', title: 'Delete', style: 'destructive', textColor: 'blue' },
];

const onClose = jest.fn();
const onSelect = jest.fn();

const open = (props: Partial<ComponentProps<typeof ActionSheetPopover>>) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ActionSheetPopover actions={actions} onClose={onClose} onSelect={onSelect} visible {...props} />
    </SafeAreaProvider>,
  );

test.each([
  ['none', {}, ['#000000', 'blue', RED]],
  ['one', { selectedId: 'hide' }, ['#000000', RED, RED]],
  ['one, in its own color', { selectedId: 'hide', selectedColor: 'green' }, ['#000000', 'green', RED]],
])('the colors of the choices with %s selected', async (_name, props, colors) => {
  await open(props);
  actions.forEach(({ title }, index) => {
    expect(screen.getByText(title)).toHaveStyle({ color: colors[index] });
  });
});

test('pressing a choice calls `onSelect`, and does not close the popover', async () => {
  await open({ cancelLabel: 'Cancel' });
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'Hide' }));
  expect(onSelect.mock.calls).toEqual([[actions[1]]]);
  expect(onClose).not.toHaveBeenCalled();
  await user.press(screen.getByRole('button', { name: 'Cancel' }));
  await user.press(screen.getByTestId('popover-backdrop'));
  expect(onClose).toHaveBeenCalledTimes(2);
});
