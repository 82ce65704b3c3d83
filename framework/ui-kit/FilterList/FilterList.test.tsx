import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { FilterList } from './FilterList';
import { sampleFilters } from './sampleFilters';

type Props = Partial<ComponentProps<typeof FilterList>>;

const onApply = jest.fn();
const onReset = jest.fn();
const draw = (props: Props) => (
  <FilterList
    accordionProps={{ state: 'open' }}
    items={sampleFilters}
    onApply={onApply}
    onReset={onReset}
    {...props}
  />
);
const choose = (name: string) => userEvent.press(screen.getByRole('checkbox', { name }));

async function apply() {
  await userEvent.press(screen.getByRole('button', { name: 'APPLY' }));
  return onApply.mock.lastCall[0];
}

test('applying reports the chosen values in the order in which they were chosen', async () => {
  const selectedItems = Object.freeze({ color: ['sepia', 'red'] });
  Object.freeze(selectedItems.color);
  await render(draw({ applyText: 'Show', selectedItems }));
  expect(await apply()).toEqual(selectedItems);

  for (const name of ['Wool', 'Linen', 'Navy', 'Red']) await choose(name);
  expect(screen.getByText('Linen, Wool')).toBeOnTheScreen();
  expect(await apply()).toEqual({ color: ['sepia', 'navy'], material: ['wool', 'linen'] });

  for (const name of ['Wool', 'Linen', 'Coats', 'Shirts', 'Shirts']) await choose(name);
  expect(await apply()).toEqual({ cgid: ['shirts'], color: ['sepia', 'navy'], material: [] });
});

test('reset clears the choice, and only a new `selectedItems` record sets it again', async () => {
  const selectedItems = { color: ['red'] };
  await render(draw({ selectedItems }));
  await userEvent.press(screen.getByRole('button', { name: 'RESET' }));
  expect(onReset).toHaveBeenCalledWith();
  await screen.rerender(draw({ selectedItems }));
  expect(await apply()).toEqual({});
  await screen.rerender(draw({ selectedItems: { ...selectedItems } }));
  expect(await apply()).toEqual(selectedItems);
  await screen.rerender(draw({}));
  await choose('Silk');
  await screen.rerender(draw({}));
  expect(await apply()).toEqual({ material: ['silk'] });
});

test('the caller can draw titles and values', async () => {
  await render(
    draw({
      renderFilterItemValue: ({ id }, { title }, toggle, selected) => (
        <Text onPress={toggle}>{`${id} ${title} ${selected}`}</Text>
      ),
      renderFilterTitle: ({ title }, chosen) =>
        title === 'Color' && <Text>{`${title}: ${chosen.length}`}</Text>,
    }),
  );
  await userEvent.press(screen.getByText('color Ecru false'));
  expect(screen.getByText('color Ecru true')).toBeOnTheScreen();
  expect(screen.getByText('Color: 1')).toBeOnTheScreen();
  expect(screen.getByText('Category')).toBeOnTheScreen();
});

test("a filter's values are first drawn when it is opened, and again only when their choice changes", async () => {
  const drawn = new Set<string>();
  const listDrawn = () => {
    const filters = [...drawn];
    drawn.clear();
    return filters;
  };
  await render(
    draw({
      accordionProps: undefined,
      renderFilterItemValue: ({ id }, { title }, toggle) => {
        drawn.add(id);
        return <Text onPress={toggle}>{title}</Text>;
      },
    }),
  );
  expect(listDrawn()).toEqual([]);
  for (const name of [/^Color/, /^Category/]) await userEvent.press(screen.getByRole('button', { name }));
  expect(listDrawn()).toEqual(['color', 'cgid']);
  await userEvent.press(screen.getByText('Navy'));
  expect(listDrawn()).toEqual(['color']);
  expect(await apply()).toEqual({ color: ['navy'] });
});
