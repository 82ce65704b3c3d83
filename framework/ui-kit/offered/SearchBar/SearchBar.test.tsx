import { images } from '@framework/ui-kit/images/images';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { SearchBar } from './SearchBar';

const log: string[] = [];
beforeEach(() => void log.splice(0));
const note = (name: string) => (text?: string) =>
  void log.push(text === undefined ? name : `${name} "${text}"`);

const field = () => screen.getByLabelText('search bar');
const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const fire = (event: string, ...values: unknown[]) =>
  act(async () => void fireEvent(field(), event, ...values));
const press = (place: number) =>
  act(async () => void fireEvent.press(screen.getAllByRole('button').at(place) ?? field()));

const SEARCH = 'Search and return results for';
const show = (props: ComponentProps<typeof SearchBar>) =>
  render(<SearchBar rightBtnIcon={images.search} {...props} />);

test.each<[string, () => Promise<void>, string[]]>([
  ['the keyboard’s search key', () => fire('submitEditing'), ['submit "sh"', 'blur']],
  ['the clear button', () => press(0), ['blur', 'change ""']],
  ['the search button', () => press(1), ['submit "sh"', 'blur']],
  ['the cancel button', () => press(2), ['blur', 'cancel']],
])('%s clears the field, and calls the handlers in its own order', async (_name, leave, reported) => {
  await show({
    clearButtonMode: 'always',
    onCancel: note('cancel'),
    onChange: note('change'),
    onFocus: ({ current }) => current && jest.spyOn(current, 'blur').mockImplementation(note('blur')),
    onSubmit: note('submit'),
    showCancel: true,
    showRightBtnIcon: true,
  });
  await fire('focus');
  expect(buttons()).toEqual([`${SEARCH} `, 'Cancel search']);
  await fire('changeText', 's');
  await fire('changeText', 'sh');
  expect(buttons()).toEqual(['Clear', `${SEARCH} sh`, 'Cancel search']);
  await leave();
  expect(log).toEqual(['change "s"', 'change "sh"', ...reported]);
  expect(field()).toHaveDisplayValue('');
});

test('a bar can keep its text after a submit', async () => {
  await show({ initialValue: 'coat', shouldClearOnSubmit: false, showCancel: true });
  await fire('submitEditing');
  expect(field()).toHaveDisplayValue('coat');
});

test.each<[string, ComponentProps<typeof SearchBar>, unknown[]]>([
  ['a cancel button on the left comes first', { showCancel: 'left' }, ['Cancel search', 'Locate me']],
  ['a cancel button on the right comes last', { showCancel: 'right' }, ['Locate me', 'Cancel search']],
  ['there is no cancel button without `showCancel`', { cancelButtonAlwaysVisible: true }, ['Locate me']],
  ['an image without a press handler is not a button', { showRightBtnIcon: true }, ['Locate me']],
  [
    'a cancel button of the caller’s own replaces the usual one',
    { renderCancelButton: () => <Text>Back</Text>, showCancel: true },
    ['Locate me'],
  ],
])('%s', async (_name, props, expected) => {
  await show({ locateIcon: images.search, showLocator: true, ...props });
  expect(buttons()).toEqual(expected);
});

test('without its icon the locate button is missing and reported, but the bar is rendered', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await show({ showLocator: true });
  expect(warn).toHaveBeenCalledWith('locateIcon is required to show locator');
  expect(buttons()).toEqual([]);
  expect(field()).toBeOnTheScreen();
});
