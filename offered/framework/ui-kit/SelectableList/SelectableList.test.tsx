import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SelectableList } from './SelectableList';

const items = [
  { id: 'new', title: 'Newest First' },
  { id: 'price', title: 'Cheapest First' },
  { id: 'price', title: 'Cheapest First, Again' },
];
const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

const press = (role: 'button' | 'radio', name: string) => userEvent.press(screen.getByRole(role, { name }));

test('a pressed row is reported, and the item that the caller selects can be applied', async () => {
  await render(<SelectableList applyButton items={items} onChange={onChange} />);
  expect(screen.getByRole('button', { name: 'Apply' })).toHaveStyle({ opacity: 0.5 });
  await press('button', 'Apply');
  expect(onChange).not.toHaveBeenCalled();
  await press('radio', 'Newest First');
  expect(onChange.mock.calls).toEqual([[items[0]]]);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  await screen.rerender(<SelectableList applyButton items={items} onChange={onChange} selectedId="price" />);
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(2);
  await press('button', 'Apply');
  expect(onChange).toHaveBeenLastCalledWith(items[1]);
});

test('the caller can render the apply button', async () => {
  await render(
    <SelectableList
      applyButton={(apply, selected) => <Text onPress={apply}>{`Sort by ${selected?.title}`}</Text>}
      items={items}
      onChange={onChange}
      selectedId="new"
    />,
  );
  await userEvent.press(screen.getByText('Sort by Newest First'));
  expect(onChange.mock.calls).toEqual([[items[0]]]);
});
