import { ONE_DAY_IN_MS } from '@/core/constants';
import { listEntries } from './drawingLists';

const daysAgo = (days: number) => new Date(Date.now() - days * ONE_DAY_IN_MS).toISOString();

const titles = ['REGISTERED', 'WON', 'COLLECTED', 'LOST'] as const;

test.each<[string, string | null, string | null, string | undefined]>([
  ['an entry', 'REGISTERED', daysAgo(13), 'REGISTERED'],
  ['one that is long over', 'REGISTERED', daysAgo(15), undefined],
  ['a win, however old', 'WON', daysAgo(400), 'WON'],
  ['one without an end', 'LOST', null, 'LOST'],
  ['a new status', 'SHIPPED', daysAgo(15), 'REGISTERED'],
  ['a missing status', null, daysAgo(1), 'REGISTERED'],
])('%s is listed where it belongs', (_, status, endAt, expected) => {
  const drawing = { id: '1', endAt, drawingEntry: { status } };
  const data = { pages: [{ drawingEntries: { edges: [{ node: { drawing } }] } }], pageParams: [] };
  const found = titles.filter((title) => listEntries(data as never, title).length > 0);
  expect(found).toEqual(expected ? [expected] : []);
});
