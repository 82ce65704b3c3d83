import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Selector } from './Selector';

const items = [
  { label: 'Small', value: 'S' },
  { disabled: true, label: 'Medium', value: 'M' },
  { label: 'Large', value: 'L' },
];
const createUi = (props: Partial<ComponentProps<typeof Selector>> = {}) => (
  <Selector items={items} {...props} />
);
const press = (role: 'button' | 'radio', name: string) => userEvent.press(screen.getByRole(role, { name }));

test.each<[string, Partial<ComponentProps<typeof Selector>>]>([
  ['Large', { placeholder: 'Choose', selectedValue: 'L', title: 'Size' }],
  ['Choose', { placeholder: 'Choose', selectedValue: 'XL', title: 'Size' }],
  ['Size', { title: 'Size' }],
  ['Small', {}],
  ['', { items: [] }],
])('the button shows "%s"', async (text, props) => {
  await render(createUi(props));
  expect(screen.getByRole('button')).toHaveTextContent(text);
});

test('a selected item is reported and closes the dialog, and the caller decides which one is shown', async () => {
  const onValueChange = jest.fn();
  await render(createUi({ onValueChange, selectedValue: 'L' }));
  await press('button', 'Large');
  expect(screen.getByRole('header', { name: 'Select' })).toBeOnTheScreen();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Large');
  await press('radio', 'Medium');
  expect(onValueChange).not.toHaveBeenCalled();
  await press('radio', 'Small');
  expect(onValueChange.mock.calls).toEqual([['S']]);
  expect(screen.queryByRole('radio')).toBeNull();
  await press('button', 'Large');
  await press('button', 'Close');
  expect(screen.queryByRole('radio')).toBeNull();
});
