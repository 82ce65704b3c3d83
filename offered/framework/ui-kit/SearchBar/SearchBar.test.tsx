import { images } from '@offered/framework/ui-kit/images/images';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { SearchBar } from './SearchBar';

jest.useFakeTimers();

const calls: string[] = [];
beforeEach(() => void calls.splice(0));
const record = (name: string) => (text?: string) =>
  void calls.push(text === undefined ? name : `${name} "${text}"`);

const field = () => screen.getByLabelText('search bar');
const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const fire = (event: string, ...values: unknown[]) =>
  act(async () => void fireEvent(field(), event, ...values));
const press = (index: number) =>
  act(async () => void fireEvent.press(screen.getAllByRole('button').at(index) ?? field()));

const SEARCH = 'Search and return results for';
const renderBar = (props: ComponentProps<typeof SearchBar>) =>
  render(<SearchBar rightBtnIcon={images.search} {...props} />);

test.each<[string, () => Promise<void>, string[]]>([
  ['the keyboard’s search key', () => fire('submitEditing'), ['submit "sh"', 'blur']],
  ['the clear button', () => press(0), ['blur', 'change ""']],
  ['the search button', () => press(1), ['submit "sh"', 'blur']],
  ['the cancel button', () => press(2), ['blur', 'cancel']],
])('%s clears the field, and calls the handlers in order', async (_name, clearField, expectedCalls) => {
  await renderBar({
    clearButtonMode: 'always',
    onCancel: record('cancel'),
    onChange: record('change'),
    onFocus: ({ current }) => current && jest.spyOn(current, 'blur').mockImplementation(record('blur')),
    onSubmit: record('submit'),
    showCancel: true,
    showRightBtnIcon: true,
  });
  await fire('focus');
  expect(buttons()).toEqual([`${SEARCH} `, 'Cancel search']);
  await fire('changeText', 's');
  await fire('changeText', 'sh');
  expect(buttons()).toEqual(['Clear', `${SEARCH} sh`, 'Cancel search']);
  await clearField();
  expect(calls).toEqual(['change "s"', 'change "sh"', ...expectedCalls]);
  expect(field()).toHaveDisplayValue('');
});

test('with `shouldClearOnSubmit` false, the text stays after a submit', async () => {
  await renderBar({ initialValue: 'coat', shouldClearOnSubmit: false, showCancel: true });
  await fire('submitEditing');
  expect(field()).toHaveDisplayValue('coat');
});

test.each<[string, ComponentProps<typeof SearchBar>, unknown[]]>([
  ['a cancel button on the left comes first', { showCancel: 'left' }, ['Cancel search', 'Locate me']],
  ['a cancel button on the right comes last', { showCancel: 'right' }, ['Locate me', 'Cancel search']],
  ['there is no cancel button without `showCancel`', { cancelButtonAlwaysVisible: true }, ['Locate me']],
  ['an image without a press handler is not a button', { showRightBtnIcon: true }, ['Locate me']],
  [
    '`renderCancelButton` replaces the cancel button',
    { renderCancelButton: () => <Text>Back</Text>, showCancel: true },
    ['Locate me'],
  ],
])('%s', async (_name, props, expected) => {
  await renderBar({ locateIcon: images.search, showLocator: true, ...props });
  expect(buttons()).toEqual(expected);
});

test('without its icon, the locate button is omitted, and a warning is logged', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await renderBar({ showLocator: true });
  expect(warn).toHaveBeenCalledWith('locateIcon is required to show locator');
  expect(buttons()).toEqual([]);
  expect(field()).toBeOnTheScreen();
});
