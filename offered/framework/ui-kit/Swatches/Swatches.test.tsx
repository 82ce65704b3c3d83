import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { SwatchProps } from './Swatch';
import { Swatches } from './Swatches';

const sizes = ['S', 'M', 'L', 'XL'].map((value) => ({ name: `Size ${value}`, value }));
const listSwatches = () => screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const listSelected = () =>
  screen.queryAllByRole('button', { selected: true }).map((button) => button.props.accessibilityLabel);

let consoleError: jest.SpyInstance;
beforeEach(() => {
  consoleError = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => consoleError.mockRestore());

test('a press selects a swatch, and a listener that throws does not stop the others', async () => {
  const onChangeSwatch = jest.fn();
  const error = new Error('No such color');
  const onColorPress = jest.fn(() => {
    throw error;
  });
  await render(
    <Swatches defaultValue="M" items={sizes} label {...{ onChangeSwatch, onColorPress }} title="Size" />,
  );
  expect([listSelected(), screen.queryAllByText('Size M').length]).toEqual([['Size M'], 2]);
  await press('Size L');
  await press('Size L');
  expect([listSelected(), screen.queryAllByText('Size L').length]).toEqual([['Size L'], 2]);
  expect(onColorPress).toHaveBeenCalledWith(
    expect.objectContaining({ index: 2, name: 'Size L', value: 'L' }),
  );
  expect(onChangeSwatch.mock.calls).toEqual([['L'], ['L']]);
  expect(consoleError.mock.calls).toEqual([[error], [error]]);
});

test('a selection stays until new items or a new default select another swatch', async () => {
  await render(<Swatches defaultValue="M" items={sizes} />);
  await press('Size L');
  await screen.rerender(<Swatches defaultValue="M" items={sizes} style={{ margin: 1 }} />);
  expect(listSelected()).toEqual(['Size L']);
  await screen.rerender(<Swatches defaultValue="none of them" items={sizes} />);
  expect(listSelected()).toEqual(['Size L']);
  await screen.rerender(<Swatches defaultValue="S" items={sizes} />);
  expect(listSelected()).toEqual(['Size S']);
});

const MORE = 'Toggle More/Less Swatches';

test('a long row is collapsed until its button is pressed', async () => {
  await render(<Swatches items={sizes} maxSwatches={2} />);
  expect(listSwatches()).toEqual(['Size S', 'Size M', MORE]);
  await press(MORE);
  expect(listSwatches()).toEqual(['Size S', 'Size M', 'Size L', 'Size XL', MORE]);
  expect(screen.getByText('-')).toBeOnTheScreen();
});

test.each([
  [4, 4, false],
  [0, 4, false],
  [-1, 4, true],
])(
  'with a limit of %d, a row of four starts with %d swatches',
  async (maxSwatches, count, hasExpandButton) => {
    await render(<Swatches items={sizes} maxSwatches={maxSwatches} />);
    expect(listSwatches()).toHaveLength(count + Number(hasExpandButton));
  },
);

test('the caller can handle the press on the expand button', async () => {
  const onClickPlus = jest.fn();
  await render(<Swatches items={sizes} maxSwatches={2} onClickPlus={onClickPlus} />);
  await press(MORE);
  expect(onClickPlus).toHaveBeenCalledTimes(1);
  expect(listSwatches()).toHaveLength(3);
});

test("an item's own props override those of the row", async () => {
  await render(
    <Swatches
      disabled
      items={[
        { value: 'S' },
        { disabled: false, value: 'M' },
        { render: () => <Text>Own</Text>, value: 'L' },
      ]}
    />,
  );
  expect(screen.getByRole('button', { name: 'S' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'M' })).toBeEnabled();
  expect(screen.getByText('Own')).toBeOnTheScreen();
  await screen.rerender(<Swatches items={[{ available: false, value: 'S' }]} />);
  expect(screen.getByRole('button', { name: 'S' })).toBeDisabled();
});

const noImage = { uri: '' };

test.each<[string, SwatchProps, string]>([
  ['a color', { swatch: 'tan' }, '"backgroundColor":"tan"'],
  ['the deprecated `color` first', { color: 'red', swatch: 'tan' }, '"backgroundColor":"red"'],
  ['an image', { swatch: { uri: 'linen.png' } }, '"uri":"linen.png"'],
  ['the deprecated `image` first', { image: { uri: 'wool.png' }, swatch: 'tan' }, '"uri":"wool.png"'],
  [
    '`swatch` if the deprecated `image` has no URL',
    { image: noImage, swatch: 'green' },
    '"backgroundColor":"green"',
  ],
  ['its value if its image has no URL', { swatch: noImage }, '["Tan"]'],
  ['its value if it has no name', {}, '["Tan"]'],
])('a swatch shows %s', async (_name, item, expected) => {
  await render(<Swatches items={[{ value: 'Tan', ...item }]} />);
  expect(screen.getByRole('button', { name: 'Tan' })).toBeEnabled();
  expect(JSON.stringify(screen.toJSON())).toContain(expected);
});

test('deprecated props are reported once, when the row is first rendered', async () => {
  const items = [{ color: 'red' }, { color: 'tan' }];
  await render(<Swatches items={items} />);
  await screen.rerender(<Swatches items={[...items, { image: { uri: 'wool.png' } }]} />);
  expect(consoleError.mock.calls).toEqual([['Swatch "color" is deprecated. Please use "swatch" instead.']]);
});
