import { ONE_DAY_IN_MS } from '@/core/constants';
import { listEntries, mayHoldRecent } from './drawingLists';

const daysAgo = (days: number) => new Date(Date.now() - days * ONE_DAY_IN_MS).toISOString();

/** Pages of the member's entries, with one drawing on each. */
const toPages = (...drawings: object[]) =>
  ({
    pages: drawings.map((drawing) => ({ drawingEntries: { edges: [{ node: { drawing } }] } })),
    pageParams: [],
  }) as never;

const titles = ['REGISTERED', 'WON', 'COLLECTED', 'LOST'] as const;

test.each<[string, string | null, string | null, string | undefined]>([
  ['an entry', 'REGISTERED', daysAgo(13), 'REGISTERED'],
  ['one that is long over', 'REGISTERED', daysAgo(15), undefined],
  ['a win, however old', 'WON', daysAgo(400), 'WON'],
  ['one without an end', 'LOST', null, 'LOST'],
  ['a new status', 'SHIPPED', daysAgo(15), 'REGISTERED'],
  ['a missing status', null, daysAgo(1), 'REGISTERED'],
])('%s is listed where it belongs', (_, status, endAt, expected) => {
  const data = toPages({ id: '1', endAt, drawingEntry: { status } });
  const found = titles.filter((title) => listEntries(data, title).length > 0);
  expect(found).toEqual(expected ? [expected] : []);
});

test('older entries are read on only while those before them are recent', () => {
  const [recent, old] = [{ endAt: daysAgo(13) }, { endAt: daysAgo(15) }];
  const sought = [toPages(old, recent), toPages({ endAt: null }), toPages(recent, old), undefined];
  expect(sought.map((pages) => mayHoldRecent(pages, 14 * ONE_DAY_IN_MS))).toEqual([true, true, false, false]);
});
