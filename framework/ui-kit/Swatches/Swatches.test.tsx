/*
 * Presses and rerenders a row of swatches, then checks what is selected, shown, reported to
 * listeners and logged. Buttons are found by their accessibility labels, so the helpers below see
 * swatches and the expand button alike. `console.error` is replaced around each test, because two
 * of the tests compare exactly what was logged.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { SwatchProps } from './Swatch';
import { Swatches } from './Swatches';

/**
 * Name and value differ, so a test can tell which of the two is shown or reported.
 */
const sizes = ['S', 'M', 'L', 'XL'].map((value) => ({ name: `Size ${value}`, value }));
const list = () => screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
/**
 * The `query` form gives an empty list when nothing is selected, where `getAll` would throw.
 */
const listSelected = () =>
  screen.queryAllByRole('button', { selected: true }).map((button) => button.props.accessibilityLabel);

let logError: jest.SpyInstance;
// The spy keeps expected errors out of the output and starts each test with no recorded calls.
beforeEach(() => {
  logError = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => logError.mockRestore());

test('a press selects a swatch, and a listener that throws does not stop the others', async () => {
  const onChangeSwatch = jest.fn();
  const error = new Error('No such colour');
  const onColorPress = jest.fn(() => {
    throw error;
  });
  await render(
    <Swatches defaultValue="M" items={sizes} label {...{ onChangeSwatch, onColorPress }} title="Size" />,
  );
  // The selected name is there twice, once in its swatch and once in the row's label.
  expect([listSelected(), screen.queryAllByText('Size M').length]).toEqual([['Size M'], 2]);
  await press('Size L');
  // A second press on the selected swatch doesn't clear it, and listeners hear of it again.
  await press('Size L');
  expect([listSelected(), screen.queryAllByText('Size L').length]).toEqual([['Size L'], 2]);
  expect(onColorPress).toHaveBeenCalledWith(
    expect.objectContaining({ index: 2, name: 'Size L', value: 'L' }),
  );
  // This listener gets the bare value, while `onColorPress` gets the whole swatch with its index.
  // It is called on both presses although the other one throws each time.
  expect(onChangeSwatch.mock.calls).toEqual([['L'], ['L']]);
  // The thrown errors end up in the log, one for each press.
  expect(logError.mock.calls).toEqual([[error], [error]]);
});

test('a selection stays until new items or a new default select another swatch', async () => {
  await render(<Swatches defaultValue="M" items={sizes} />);
  await press('Size L');
  // A new style with the same items and default is no reason to go back to "M".
  await screen.rerender(<Swatches defaultValue="M" items={sizes} style={{ margin: 1 }} />);
  expect(listSelected()).toEqual(['Size L']);
  // A default that matches no item leaves the selection alone instead of clearing it.
  await screen.rerender(<Swatches defaultValue="none of them" items={sizes} />);
  expect(listSelected()).toEqual(['Size L']);
  await screen.rerender(<Swatches defaultValue="S" items={sizes} />);
  expect(listSelected()).toEqual(['Size S']);
});

/**
 * The button has the same label whether the row is collapsed or expanded.
 */
const MORE = 'Toggle More/Less Swatches';

test('a long row is collapsed until its button is pressed', async () => {
  await render(<Swatches items={sizes} maxSwatches={2} />);
  // Two swatches and the button make three entries, which is also the count to expect wherever the
  // row stays collapsed.
  expect(list()).toEqual(['Size S', 'Size M', MORE]);
  await press(MORE);
  expect(list()).toEqual(['Size S', 'Size M', 'Size L', 'Size XL', MORE]);
  expect(screen.getByText('-')).toBeOnTheScreen();
});

// A limit equal to the number of swatches needs no button, and 0 sets no limit. With -1 all four
// are there and so is the button, which makes five.
test.each([
  [4, 4, false],
  [0, 4, false],
  [-1, 4, true],
])('with a limit of %d, a row of four starts with %d swatches', async (maxSwatches, count, hasControl) => {
  await render(<Swatches items={sizes} maxSwatches={maxSwatches} />);
  expect(list()).toHaveLength(count + Number(hasControl));
});

test('the caller can handle the press on the expand button', async () => {
  const onClickPlus = jest.fn();
  await render(<Swatches items={sizes} maxSwatches={2} onClickPlus={onClickPlus} />);
  await press(MORE);
  expect(onClickPlus).toHaveBeenCalledTimes(1);
  // Still two swatches and the button: with a listener, the press no longer expands the row by
  // itself.
  expect(list()).toHaveLength(3);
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
  // `available: false` disables a swatch even though neither the row nor the item sets `disabled`.
  await screen.rerender(<Swatches items={[{ available: false, value: 'S' }]} />);
  expect(screen.getByRole('button', { name: 'S' })).toBeDisabled();
});

/**
 * An object like this is truthy, so the swatch has to look at the address to know that there is no
 * picture.
 */
const noImage = { uri: '' };

// The last column is a piece of the rendered tree as JSON. A text's children are an array there,
// hence `["Tan"]`.
test.each<[string, SwatchProps, string]>([
  ['a colour', { swatch: 'tan' }, '"backgroundColor":"tan"'],
  ['the older colour first', { color: 'red', swatch: 'tan' }, '"backgroundColor":"red"'],
  ['a picture', { swatch: { uri: 'linen.png' } }, '"uri":"linen.png"'],
  ['the older picture first', { image: { uri: 'wool.png' }, swatch: 'tan' }, '"uri":"wool.png"'],
  [
    'its colour where the older picture is missing',
    { image: noImage, swatch: 'green' },
    '"backgroundColor":"green"',
  ],
  ['its value where its only picture is missing', { swatch: noImage }, '["Tan"]'],
  ['its value for want of a name', {}, '["Tan"]'],
])('a swatch shows %s', async (_name, item, expected) => {
  await render(<Swatches items={[{ value: 'Tan', ...item }]} />);
  expect(screen.getByRole('button', { name: 'Tan' })).toBeEnabled();
  expect(JSON.stringify(screen.toJSON())).toContain(expected);
});

// Two items use `color`, yet one message is logged. The `image` added by the rerender is just as
// old a form but comes too late to be reported.
test('deprecated props are reported once, when the row is first rendered', async () => {
  const items = [{ color: 'red' }, { color: 'tan' }];
  await render(<Swatches items={items} />);
  await screen.rerender(<Swatches items={[...items, { image: { uri: 'wool.png' } }]} />);
  expect(logError.mock.calls).toEqual([['Swatch "color" is deprecated. Please use "swatch" instead.']]);
});
