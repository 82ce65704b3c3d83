import { sampleFilters } from '@framework/app-builder/components/modals/sampleFilters';
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { FilterList } from './FilterList';

type Props = Partial<ComponentProps<typeof FilterList>>;

const onApply = jest.fn();
const onReset = jest.fn();
const createUi = (props: Props) => (
  <FilterList
    accordionProps={{ state: 'open' }}
    items={sampleFilters}
    onApply={onApply}
    onReset={onReset}
    {...props}
  />
);
const select = (name: string) => userEvent.press(screen.getByRole('checkbox', { name }));

async function apply() {
  await userEvent.press(screen.getByRole('button', { name: 'APPLY' }));
  return onApply.mock.lastCall[0];
}

test('applying reports the selected values in the order in which they were selected', async () => {
  const selectedItems = Object.freeze({ color: ['sepia', 'red'] });
  Object.freeze(selectedItems.color);
  await render(createUi({ applyText: 'Show', selectedItems }));
  expect(await apply()).toEqual(selectedItems);

  for (const name of ['Wool', 'Linen', 'Navy', 'Red']) await select(name);
  expect(screen.getByText('Linen, Wool')).toBeOnTheScreen();
  expect(await apply()).toEqual({ color: ['sepia', 'navy'], material: ['wool', 'linen'] });

  for (const name of ['Wool', 'Linen', 'Coats', 'Shirts', 'Shirts']) await select(name);
  expect(await apply()).toEqual({ cgid: ['shirts'], color: ['sepia', 'navy'], material: [] });
});

test('reset clears the selection, and only a new `selectedItems` object sets it again', async () => {
  const selectedItems = { color: ['red'] };
  await render(createUi({ selectedItems }));
  await userEvent.press(screen.getByRole('button', { name: 'RESET' }));
  expect(onReset).toHaveBeenCalledWith();
  await screen.rerender(createUi({ selectedItems }));
  expect(await apply()).toEqual({});
  await screen.rerender(createUi({ selectedItems: { ...selectedItems } }));
  expect(await apply()).toEqual(selectedItems);
  await screen.rerender(createUi({}));
  await select('Silk');
  await screen.rerender(createUi({}));
  expect(await apply()).toEqual({ material: ['silk'] });
});

test('the caller can render titles and values', async () => {
  await render(
    createUi({
      renderFilterItemValue: ({ id }, { title }, toggle, selected) => (
        <Text onPress={toggle}>{`${id} ${title} ${selected}`}</Text>
      ),
      renderFilterTitle: ({ title }, selected) =>
        title === 'Color' && <Text>{`${title}: ${selected.length}`}</Text>,
    }),
  );
  await userEvent.press(screen.getByText('color Ecru false'));
  expect(screen.getByText('color Ecru true')).toBeOnTheScreen();
  expect(screen.getByText('Color: 1')).toBeOnTheScreen();
  expect(screen.getByText('Category')).toBeOnTheScreen();
});

test("a filter's values are first rendered when it is opened, and re-rendered only when their selection changes", async () => {
  const rendered = new Set<string>();
  const takeRenderedFilters = () => {
    const filters = [...rendered];
    rendered.clear();
    return filters;
  };
  await render(
    createUi({
      accordionProps: undefined,
      renderFilterItemValue: ({ id }, { title }, toggle) => {
        rendered.add(id);
        return <Text onPress={toggle}>{title}</Text>;
      },
    }),
  );
  expect(takeRenderedFilters()).toEqual([]);
  for (const name of [/^Color/, /^Category/]) await userEvent.press(screen.getByRole('button', { name }));
  expect(takeRenderedFilters()).toEqual(['color', 'cgid']);
  await userEvent.press(screen.getByText('Navy'));
  expect(takeRenderedFilters()).toEqual(['color']);
  expect(await apply()).toEqual({ color: ['navy'] });
});
