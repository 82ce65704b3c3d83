import { render, screen, userEvent } from '@testing-library/react-native';
import { ActionSheetPopover, type PopoverAction } from './ActionSheetPopover';

const RED = '#d22424';
const actions: PopoverAction[] = [
  { id: 'keep', title: 'Keep' },
  { id: 'hide', title: 'Hide', textColor: 'blue' },
  { id: 'delete', title: 'Delete', style: 'destructive', textColor: 'blue' },
];

test.each([
  ['none', undefined, ['#000000', 'blue', RED]],
  ['one', undefined, ['#000000', RED, RED]],
  ['one, in a colour of its own', 'green', ['#000000', 'green', RED]],
])('the colours of the choices with %s selected', async (selected, selectedColor, colors) => {
  await render(
    <ActionSheetPopover
      actions={actions}
      onClose={jest.fn()}
      onSelect={jest.fn()}
      selectedColor={selectedColor}
      selectedId={selected === 'none' ? undefined : 'hide'}
      visible
    />,
  );
  actions.forEach(({ title }, index) => {
    expect(screen.getByText(title)).toHaveStyle({ color: colors[index] });
  });
});

test('tells what was pressed, and leaves it to its owner to close it', async () => {
  const onClose = jest.fn();
  const onSelect = jest.fn();
  await render(
    <ActionSheetPopover
      actions={actions}
      cancelLabel="Cancel"
      onClose={onClose}
      onSelect={onSelect}
      visible
    />,
  );
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'Hide' }));
  expect(onSelect.mock.calls).toEqual([[actions[1]]]);
  expect(onClose).not.toHaveBeenCalled();
  await user.press(screen.getByRole('button', { name: 'Cancel' }));
  await user.press(screen.getByTestId('popover-backdrop'));
  expect(onClose).toHaveBeenCalledTimes(2);
});
