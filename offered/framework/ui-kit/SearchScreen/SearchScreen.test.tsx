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

async function renderScreen(stored?: string, props: ComponentProps<typeof SearchScreen> = {}) {
  if (stored !== undefined) await multiSet([[KEY, stored]]);
  await render(<SearchScreen {...props} />);
  await settle();
}

async function submit(...queries: string[]) {
  const field = screen.getByLabelText('search bar');
  for (const query of queries) {
    await act(async () => void fireEvent.changeText(field, query));
    await act(async () => void fireEvent(field, 'submitEditing'));
  }
  await settle();
}

test.each<[string, string | undefined, string[], string | null]>([
  ['nothing', undefined, [], null],
  ['invalid JSON', 'cap', [], '[]'],
  ['an object instead of a list', '{"title":"cap"}', [], '[]'],
  [
    'more than five searches',
    JSON.stringify(toRecords('a', 'b', 'c', 'd', 'e', 'f')),
    ['a', 'b', 'c', 'd', 'e'],
    null,
  ],
  ['invalid entries', '[null,"x",["y"],{"title":"cap"},{}]', ['cap', ''], null],
])(
  'a stored history that contains %s is read without an error',
  async (_name, stored, expectedRows, storedAfterwards) => {
    await renderScreen(stored);
    expect(rows()).toEqual(expectedRows);
    expect(screen.queryByText('RECENT SEARCHES:') !== null).toBe(expectedRows.length > 0);
    expect(await readStored()).toBe(storedAfterwards ?? stored ?? null);
  },
);

test('searches in quick succession are all saved, newest first and without duplicates', async () => {
  await renderScreen(JSON.stringify(toRecords('a', 'b', 'c', 'd', 'e')));
  await submit('c', 'C', '');
  expect(rows()).toEqual(['', 'C', 'c', 'a', 'b']);
  expect(JSON.parse((await readStored()) ?? '').slice(0, 3)).toEqual(
    ['', 'C', 'c'].map((title) => ({ query: title, title })),
  );
});

test('passes a pressed result to the caller unchanged, and adds a missing title when saving it', async () => {
  const onResultPress = jest.fn();
  const results = [{ id: 7, title: 'Silk Scarf' }, { id: 8 }];
  await renderScreen('[{"title":"cap"}]', { onResultPress, results });
  for (const row of screen.getAllByLabelText(/^Search\b/)) fireEvent.press(row);
  await settle();
  expect(onResultPress.mock.calls).toEqual([[results[0]], [results[1]]]);
  expect(JSON.parse((await readStored()) ?? '')).toEqual([
    { id: 8, title: '' },
    { id: 7, title: 'Silk Scarf' },
    { title: 'cap' },
  ]);
});

test('the displayed history stays unchanged if it cannot be saved', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const onInputSubmit = jest.fn();
  await renderScreen('[{"title":"cap"}]', { onInputSubmit });
  const error = new Error('Store full');
  const setItem = () => {
    throw error;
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
  expect(warn.mock.calls).toEqual([[error]]);
  expect(rows()).toEqual(['cap']);
  await act(async () => void fireEvent.press(screen.getByLabelText('Clear Recent Search')));
  await settle();
  expect([rows(), await readStored()]).toEqual([[], '[]']);
});

test.each([
  ['before a search', undefined, ['cap'], true],
  ['after a search without results', [], [], false],
  ['after a search with results', toRecords('Bandana'), ['Bandana'], false],
])('shows the right rows %s', async (_name, results, expectedRows, hasMessage) => {
  await renderScreen('[{"title":"cap"}]', { renderNoResults: () => <Text>Try another word</Text>, results });
  expect(rows()).toEqual(expectedRows);
  expect(screen.queryByText('Try another word') !== null).toBe(hasMessage);
});
