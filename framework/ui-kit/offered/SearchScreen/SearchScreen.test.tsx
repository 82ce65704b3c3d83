import { withSearchHistory } from '@framework/storage/searchHistory';
import { multiGet, multiSet } from '@platform/storage/storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { SearchScreen } from './SearchScreen';

const KEY = 'SEARCH_MODAL_HISTORY_KEY';
const readStored = async () => (await multiGet([KEY]))[0]?.[1];
const toRecords = (...titles: string[]) => titles.map((title) => ({ title }));

const rows = () =>
  screen
    .queryAllByLabelText(/^Search\b/)
    .map(({ props }) => props.accessibilityLabel.replace(/^Search /, ''));

/** Waits until all changes of the search history are complete. */
const settle = () => act(() => withSearchHistory(() => {}));

async function show(stored?: string, props: ComponentProps<typeof SearchScreen> = {}) {
  if (stored !== undefined) await multiSet([[KEY, stored]]);
  await render(<SearchScreen {...props} />);
  await settle();
}

async function submit(...texts: string[]) {
  const field = screen.getByLabelText('search bar');
  for (const text of texts) {
    await act(async () => void fireEvent.changeText(field, text));
    await act(async () => void fireEvent(field, 'submitEditing'));
  }
  await settle();
}

test.each<[string, string | undefined, string[], string | null]>([
  ['nothing', undefined, [], null],
  ['no JSON', 'cap', [], '[]'],
  ['no list', '{"title":"cap"}', [], '[]'],
  [
    'more than fits',
    JSON.stringify(toRecords('a', 'b', 'c', 'd', 'e', 'f')),
    ['a', 'b', 'c', 'd', 'e'],
    null,
  ],
  ['other things than records', '[null,"x",["y"],{"title":"cap"},{}]', ['cap', ''], null],
])('a stored history that contains %s is read without an error', async (_name, stored, shown, storedThen) => {
  await show(stored);
  expect(rows()).toEqual(shown);
  expect(screen.queryByText('RECENT SEARCHES:') !== null).toBe(shown.length > 0);
  expect(await readStored()).toBe(storedThen ?? stored ?? null);
});

test('searches in quick succession are all saved, newest first and without duplicates', async () => {
  await show(JSON.stringify(toRecords('a', 'b', 'c', 'd', 'e')));
  await submit('c', 'C', '');
  expect(rows()).toEqual(['', 'C', 'c', 'a', 'b']);
  expect(JSON.parse((await readStored()) ?? '').slice(0, 3)).toEqual(
    ['', 'C', 'c'].map((title) => ({ query: title, title })),
  );
});

test('a pressed row is reported unchanged, and saved with an empty title if it has none', async () => {
  const onResultPress = jest.fn();
  const results = [{ id: 7, title: 'Silk Scarf' }, { id: 8 }];
  await show('[{"title":"cap"}]', { onResultPress, results });
  for (const row of screen.getAllByLabelText(/^Search\b/)) fireEvent.press(row);
  await settle();
  expect(onResultPress.mock.calls).toEqual([[results[0]], [results[1]]]);
  expect(JSON.parse((await readStored()) ?? '')).toEqual([
    { id: 8, title: '' },
    { id: 7, title: 'Silk Scarf' },
    { title: 'cap' },
  ]);
});

test('a history that cannot be saved stays on the screen unchanged', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const onInputSubmit = jest.fn();
  await show('[{"title":"cap"}]', { onInputSubmit });
  const full = new Error('Store full');
  const setItem = () => {
    throw full;
  };
  const store = jest.replaceProperty(globalThis, 'localStorage', {
    ...localStorage,
    getItem: () => '[]',
    setItem,
  });
  await submit('tee');
  await act(async () => void fireEvent.press(screen.getByLabelText('Clear Recent Search')));
  await settle();
  store.restore();
  expect(onInputSubmit).toHaveBeenCalledWith('tee');
  expect(warn.mock.calls).toEqual([[full]]);
  expect(rows()).toEqual(['cap']);
  await act(async () => void fireEvent.press(screen.getByLabelText('Clear Recent Search')));
  await settle();
  expect([rows(), await readStored()]).toEqual([[], '[]']);
});

test.each([
  ['nothing was searched for yet', undefined, ['cap'], true],
  ['nothing was found', [], [], false],
  ['something was found', toRecords('Bandana'), ['Bandana'], false],
])('the rows on the screen when %s', async (_name, results, shown, hasNote) => {
  await show('[{"title":"cap"}]', { renderNoResults: () => <Text>Try another word</Text>, results });
  expect(rows()).toEqual(shown);
  expect(screen.queryByText('Try another word') !== null).toBe(hasNote);
});
