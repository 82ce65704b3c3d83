import { sampleFilters } from '@framework/app-builder/components/modals/sampleFilters';
import { render, screen, userEvent, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FilterListDrilldown, type FilterListDrilldownProps } from './FilterListDrilldown';

const onApply = jest.fn();
const onReset = jest.fn();
const onClose = jest.fn();
beforeEach(() => jest.clearAllMocks());

const createUi = (props: Partial<FilterListDrilldownProps> = {}) => (
  <FilterListDrilldown items={sampleFilters} onApply={onApply} onReset={onReset} {...props} />
);
const getButton = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => userEvent.press(getButton(name));
const select = (name: string) => userEvent.press(screen.getByRole('checkbox', { name }));
const hasButton = (name: string) => screen.queryByRole('button', { name }) !== null;

const buttonPress = { isButtonPress: true };

test('a filter opens its values and shows the selected ones, and all can be cleared and applied', async () => {
  await render(createUi({ showUnselected: false }));
  expect([hasButton('Clear All'), screen.queryByText('All')]).toEqual([false, null]);
  await press('Color');
  expect(hasButton('Category')).toBe(false);
  for (const name of ['Navy', 'Red']) await select(name);
  await press('Color');
  expect(within(getButton('Color')).getByText('Color (2)')).toBeOnTheScreen();
  expect(screen.getByText('Red, Navy')).toBeOnTheScreen();
  expect(getButton('Color')).toHaveAccessibilityValue({ text: 'Red, Navy' });

  await press('Done');
  expect(onApply.mock.calls).toEqual([[{ color: ['navy', 'red'] }, buttonPress]]);
  await press('Clear All');
  expect(onReset.mock.calls).toEqual([[buttonPress]]);
  await press('Done');
  expect(onApply).toHaveBeenLastCalledWith({}, buttonPress);
  expect(hasButton('Clear All')).toBe(false);
});

test('`applyOnSelect` reports each selection immediately', async () => {
  await render(createUi({ applyOnSelect: true, secondLevelShowApply: true }));
  await press('Category');
  for (const name of ['Coats', 'Shirts', 'Shirts']) await select(name);
  await press('APPLY');
  const shirts = { cgid: ['shirts'] };
  expect(onApply.mock.calls).toEqual([[{ cgid: ['coats'] }], [shirts], [shirts], [shirts, buttonPress]]);
});

test('the close button does not apply the filters, on either level', async () => {
  await render(createUi({ onClose, secondLevelShowClose: true }));
  await press('Done');
  await press('Color');
  await press('Done');
  expect(screen.getByRole('checkbox', { name: 'Red' })).toBeOnTheScreen();
  expect([onClose.mock.calls, onApply.mock.calls]).toEqual([[[], []], []]);
});

test('an open filter updates with a new list, and closes when the list no longer contains it', async () => {
  const otherFilters = sampleFilters.slice(1);
  await render(createUi({ selectedItems: { color: ['red'] } }));
  await press('Color');
  await screen.rerender(createUi({ items: [{ id: 'color', title: 'Shade', values: [] }] }));
  expect(hasButton('Shade')).toBe(true);
  expect(screen.queryByRole('checkbox')).toBeNull();
  for (const items of [otherFilters, sampleFilters]) {
    await screen.rerender(createUi({ items }));
    expect(hasButton('Category')).toBe(true);
  }
  expect(hasButton('Clear All')).toBe(false);
});

test('the caller can wrap every default element', async () => {
  await render(
    createUi({
      renderFilterItem: (item, index, selected, open, renderStandard) => (
        <>
          <Text onPress={open}>{`${index} ${selected.length}`}</Text>
          {renderStandard({ index, item }, true)}
        </>
      ),
      renderFilterItemValue: (filter, index, item, toggle, selected, renderStandard) => (
        <>
          <Text onPress={toggle}>{`${filter.id} ${index} ${selected}`}</Text>
          {renderStandard(filter, true)({ index, item })}
        </>
      ),
      renderSecondLevel: (filter, back, renderStandard) => (
        <>
          <Text onPress={back}>Back</Text>
          {renderStandard(filter, true)}
        </>
      ),
    }),
  );
  await userEvent.press(screen.getByText('0 0'));
  await userEvent.press(screen.getByText('color 1 false'));
  expect(screen.getByText('color 1 true')).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: 'Ecru' })).toBeChecked();
  await userEvent.press(screen.getByText('Back'));
  expect(screen.getByText('0 1')).toBeOnTheScreen();
  expect(getButton('Color')).toHaveTextContent('Color (1)Ecru');
});
