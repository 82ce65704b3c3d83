import { ONE_DAY_IN_MS } from '@/core/constants';
import { getEntriesByStatus } from './drawingLists';

const daysAgo = (days: number) => new Date(Date.now() - days * ONE_DAY_IN_MS).toISOString();

/** Creates pages of the member's entries, with one drawing each. */
const toPages = (...drawings: object[]) =>
  ({
    pages: drawings.map((drawing) => ({ drawingEntries: { edges: [{ node: { drawing } }] } })),
    pageParams: [],
  }) as never;

const statuses = ['REGISTERED', 'WON', 'COLLECTED', 'LOST'] as const;

test.each<[string, string | null, string | null, string | undefined]>([
  ['an entry', 'REGISTERED', daysAgo(13), 'REGISTERED'],
  ['an entry two weeks after the end', 'REGISTERED', daysAgo(15), undefined],
  ['an old win', 'WON', daysAgo(400), 'WON'],
  ['an entry in a drawing without an end', 'LOST', null, 'LOST'],
  ['an unknown status', 'SHIPPED', daysAgo(15), 'REGISTERED'],
  ['a missing status', null, daysAgo(1), 'REGISTERED'],
])('lists %s in the right group', (_, status, endAt, expected) => {
  const data = toPages({ id: '1', endAt, drawingEntry: { status } });
  const matchingStatuses = statuses.filter((candidate) => getEntriesByStatus(data, candidate).length > 0);
  expect(matchingStatuses).toEqual(expected ? [expected] : []);
});
