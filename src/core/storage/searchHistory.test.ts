import { AsyncStorageKeys } from './keys';
import { addToSearchHistory, clearSearchHistory } from './searchHistory';
import { getStorageValue, setStorageValue } from './storage';

const { SearchHistory } = AsyncStorageKeys;

const search = (...titles: string[]) => Promise.all(titles.map((title) => addToSearchHistory({ title })));

const readStored = async () => JSON.parse((await getStorageValue(SearchHistory)) ?? '[]');
const toEntries = (...titles: string[]) => titles.map((title) => ({ title }));

beforeEach(clearSearchHistory);

test('the newest five searches are stored, each once', async () => {
  await search('boots', 'Boots', 'cap', 'tee', 'belt', 'cap');
  expect(await readStored()).toEqual(toEntries('cap', 'belt', 'tee', 'Boots', 'boots'));
  await search('scarf');
  expect(await readStored()).toEqual(toEntries('scarf', 'cap', 'belt', 'tee', 'Boots'));
});

test.each<[string, unknown, object[]]>([
  [
    'entries with more properties stay the same',
    [{ title: 'cap', query: 'c' }],
    [{ title: 'cap', query: 'c' }],
  ],
  ['a history with an invalid entry is replaced', [{ title: 'cap' }, {}], []],
  ['a string is replaced', 'cap', []],
])('a search is added to the stored history: %s', async (_name, stored, expected) => {
  await setStorageValue(SearchHistory, stored);
  await search('tee');
  expect(await readStored()).toEqual([{ title: 'tee' }, ...expected]);
});
