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
  ['what others noted stays', [{ title: 'cap', query: 'c' }], [{ title: 'cap', query: 'c' }]],
  ['an entry without a title spoils it', [{ title: 'cap' }, {}], []],
  ['a text is none', 'cap', []],
])('a search is added to the stored history: %s', async (_name, stored, kept) => {
  await setStorageValue(SearchHistory, stored);
  await search('tee');
  expect(await readStored()).toEqual([{ title: 'tee' }, ...kept]);
});
