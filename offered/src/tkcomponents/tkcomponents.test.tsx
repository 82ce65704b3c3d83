import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import Big from 'big.js';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { addToSearchHistory } from '@/core/storage/searchHistory';
import { i18n } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { Accordion, MultiCarousel, Price, SearchBar, SearchScreen } from '.';

jest.useFakeTimers();

test('amounts are formatted in the shopper’s language', async () => {
  const price = { currencyCode: 'JPY', value: new Big(12400) };
  await render(<Price price={price} />);
  expect(screen.root).toHaveTextContent('¥12,400');
  i18n.setLocale('ja');
  await render(<Price price={price} />);
  expect(screen.root).toHaveTextContent('￥12,400');
  i18n.setLocale('en');
});

test('a carousel has the app’s labels, and can scroll freely to its end', async () => {
  const onEndReached = jest.fn();
  await render(
    <MultiCarousel
      accessibilityLabel="Coats"
      data={['Parka', 'Cape']}
      noSnap
      onEndReached={onEndReached}
      renderItem={({ item }) => <Text>{item}</Text>}
      showArrow
    />,
  );
  expect(screen.getByRole('button', { name: 'Next' })).toBeOnTheScreen();
  const size = { height: 100, width: 350 };
  fireEvent(screen.getByLabelText('Coats'), 'layout', { nativeEvent: { layout: { x: 0, y: 0, ...size } } });
  fireEvent(screen.getByLabelText('Coats'), 'contentSizeChange', size.width, size.height);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});

test("a press on a field in a section's title opens the section too", async () => {
  await render(<Accordion content={<Text>Dry clean only</Text>} title="Details" />);
  fireEvent.press(screen.getByRole('button'), { target: { tagName: 'INPUT' } });
  expect(screen.getByText('Dry clean only')).toBeOnTheScreen();
});

const searchField = () => screen.getByLabelText('search bar');
const fireInField = (event: string, value?: string) =>
  act(async () => void fireEvent(searchField(), event, value));

test('a search bar has the app’s labels, and can display a text other than the searched one', async () => {
  const onFocus = jest.fn();
  const onSubmit = jest.fn();
  const icon = assetsImages.searchIcon;
  const bar = { clearButtonMode: 'always', locateIcon: icon, rightBtnIcon: icon } as const;
  const buttonFlags = { showCancel: true, showLocator: true, showRightBtnIcon: true };
  await render(<SearchBar {...bar} {...buttonFlags} onFocus={onFocus} onSubmit={onSubmit} value="coat" />);
  expect(searchField()).toHaveDisplayValue('coat');
  expect(screen.queryByLabelText('Clear Button')).toBeNull();
  await fireInField('submitEditing');
  expect(onSubmit).toHaveBeenCalledWith('');
  await fireInField('changeText', 'cap');
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Locate Me',
    'Clear Button',
    'Search cap',
    'Cancel Search Button',
  ]);
  await fireInField('focus');
  expect(onFocus.mock.calls).toEqual([
    [
      expect.objectContaining({ blur: expect.anything() }),
      expect.objectContaining({ measure: expect.anything() }),
    ],
  ]);
});

test.each<[string, ComponentProps<typeof SearchScreen>, string, string[]]>([
  ['before anything is typed', { results: [{ title: 'Cape' }] }, '', ['cap', 'Idle']],
  ['with `noResultsScreen`', { noResultsScreen: true }, '', ['None', 'Idle']],
  ['with results', { results: [{ title: 'Cape' }] }, 'ca', ['Cape']],
  ['without results', { results: [] }, 'ca', ['None']],
  ['while searching', { resultsLoading: true }, 'ca', ['None']],
  ['while searching for `inputValue`', { inputValue: 'ca', resultsLoading: true }, '', ['cap', 'Idle']],
  ['with results for `inputValue`', { inputValue: 'ca', results: [{ title: 'Cape' }] }, '', ['Cape']],
])('a search screen %s', async (_name, props, typed, expectedTexts) => {
  await addToSearchHistory({ title: 'cap' });
  const renderText = (text: string) => () => <Text>{text}</Text>;
  await render(
    <SearchScreen renderIdleState={renderText('Idle')} renderNoResults={renderText('None')} {...props} />,
  );
  await fireInField('changeText', typed);
  const getVisibleTexts = () => ['cap', 'Cape', 'None', 'Idle'].filter((text) => screen.queryByText(text));
  await waitFor(() => expect(getVisibleTexts()).toEqual(expectedTexts));
});

test('a search without a text shows a message, and is not stored', async () => {
  const onInputSubmit = jest.fn();
  await render(<SearchScreen onInputSubmit={onInputSubmit} />);
  await fireInField('submitEditing');
  await fireInField('changeText', 'tee');
  await fireInField('submitEditing');
  await fireInField('changeText', '');
  expect(await screen.findByText('Recent:')).toBeOnTheScreen();
  expect(onInputSubmit.mock.calls).toEqual([[''], ['tee']]);
  expect(screen.getAllByLabelText(/^Search\b/)).toHaveLength(1);
});
