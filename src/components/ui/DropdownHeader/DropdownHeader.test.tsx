/*
 * Tests the header through presses and accessibility queries. Every handler adds its name to one
 * shared list, so a test can check which handlers ran and in what order. The cases cover a menu
 * that keeps its own state, one that the caller controls, and titles without a menu.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DropdownHeader } from './DropdownHeader';

const pressed: string[] = [];
const record = (name: string) => () => void pressed.push(name);
// Empties the array in place, because the handlers made by `record` all write to this one array.
// Without this, presses from one test would show up in the next.
beforeEach(() => pressed.splice(0));
const goBack = record('back');

const items = ['Coats', 'Shoes'].map((title) => ({ key: title, onPress: record(title), title }));
const isOpen = () => screen.getByLabelText('Shop').props.accessibilityState.expanded;

test('the title opens the menu, and a selection closes it', () => {
  render(
    <DropdownHeader onBackPress={goBack} dropdownAccessibilityLabel="Shop" items={items} title="Shop" />,
  );
  // The menu renders nothing until it is first opened. After closing it stays mounted, so the end
  // of this test checks the expanded state instead of looking for missing items.
  expect(screen.queryByRole('menuitem', { name: 'Shoes' })).toBeNull();
  fireEvent.press(screen.getByLabelText('Shop'));
  expect(isOpen()).toBe(true);
  fireEvent.press(screen.getByRole('menuitem', { name: 'Shoes' }));
  expect(pressed).toEqual(['Shoes']);
  expect(isOpen()).toBe(false);
});

test('a caller that controls the menu is notified of each change', () => {
  render(
    <DropdownHeader
      onBackPress={goBack}
      dropdownAccessibilityLabel="Shop"
      isDropdownExpanded
      items={items}
      onCloseDropdown={record('close')}
      onToggleDropdown={record('toggle')}
      title="Shop"
    />,
  );
  fireEvent.press(screen.getByRole('menuitem', { name: 'Coats' }));
  fireEvent.press(screen.getByLabelText('Shop'));
  // An item's own handler runs before the request to close.
  expect(pressed).toEqual(['Coats', 'close', 'toggle']);
  // The header only reports the changes here. The prop is still true, so the menu stays open.
  expect(isOpen()).toBe(true);
});

test('a title without a menu calls its own press handler, if there is one', () => {
  const { rerender } = render(
    <DropdownHeader onBackPress={goBack} items={[]} onTitlePress={record('title')} title="Shop" />,
  );
  fireEvent.press(screen.getByText('Shop'));
  rerender(<DropdownHeader onBackPress={goBack} title="Shop" />);
  // With neither items nor a handler the title is disabled, so this press adds nothing to the
  // list.
  fireEvent.press(screen.getByText('Shop'));
  expect(pressed).toEqual(['title']);
});

test('a screen reader skips a title that has not loaded yet', () => {
  const { rerender } = render(
    <DropdownHeader onBackPress={goBack} onTitlePress={record('title')} title="" />,
  );
  // The back button.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  rerender(<DropdownHeader onBackPress={goBack} onTitlePress={record('title')} title="Shop" />);
  screen.getByRole('button', { name: 'Shop' });
});
