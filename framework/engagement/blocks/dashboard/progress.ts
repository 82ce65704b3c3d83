import type { PlaceholderValues } from '@framework/engagement/service/TarvikService';
import { isObject } from '@framework/guards/isObject';
import { getNow } from '@framework/time/now';
import type { DashboardContents, DashboardGroup, DashboardItem } from './contents';

/** A dashboard item's states: "external" is completed elsewhere, "hidden" dismissed. The service sends the index. */
export const statuses = ['open', 'done', 'external', 'hidden'] as const;

export type Status = (typeof statuses)[number];

/** The statuses that the shopper has chosen, by item identifier. */
export type StatusById = ReadonlyMap<string | undefined, Status>;

export type ItemState = {
  item: DashboardItem;
  status: Status;
  /** The number of entries in the shopper's data that match the item. */
  count: number;
};

const findValue = (path: string, data: unknown): unknown =>
  path
    .split('.')
    .reduce((value, name) => (isObject(value) && Object.hasOwn(value, name) ? value[name] : undefined), data);

function getState(item: DashboardItem, statusById: StatusById, data: PlaceholderValues): ItemState {
  const { list, path = '', value } = item.match ?? {};
  const matches = (entry: unknown) => {
    const actual = findValue(path, entry);
    // Single values are stored as strings.
    return actual !== undefined && String(actual) === String(value);
  };
  const entries = list ? findValue(list, data) : undefined;
  const count = Array.isArray(entries) ? entries.filter(matches).length : 0;
  const isDone = list ? count > 0 : matches(data);
  return { item, status: isDone ? 'done' : (statusById.get(item.identifier) ?? 'open'), count };
}

const toPercentage = (part: number, whole: number) => (whole ? Math.round((part / whole) * 100) : 0);

export type GroupProgress = {
  /** Dismissed items come last. */
  items: ItemState[];
  /** The number of items that are no longer open. */
  doneCount: number;
  percentage: number;
  /** The completed items of this group, in percent of the items of all groups. */
  share: number;
};

export function getProgress(
  { first, second, third }: DashboardContents,
  statusById: StatusById,
  data: PlaceholderValues,
): { groups: GroupProgress[]; percentage: number } {
  const groups = [first, second, third].map((group?: DashboardGroup) => {
    const items = (group?.items ?? [])
      .filter(({ isHidden }) => !isHidden)
      .map((item) => getState(item, statusById, data));
    const isDismissed = ({ status }: ItemState) => Number(status === 'hidden');
    return {
      items: [...items].sort((a, b) => isDismissed(a) - isDismissed(b)),
      doneCount: items.filter(({ status }) => status !== 'open').length,
    };
  });
  const totalCount = groups.reduce((sum, { items }) => sum + items.length, 0);
  const totalDoneCount = groups.reduce((sum, { doneCount }) => sum + doneCount, 0);
  return {
    groups: groups.map((group) => ({
      ...group,
      percentage: toPercentage(group.doneCount, group.items.length),
      share: toPercentage(group.doneCount, totalCount),
    })),
    percentage: toPercentage(totalDoneCount, totalCount),
  };
}

const DAY_MS = 86_400_000;

/** Returns the days from today to a date like "20300501", both in UTC. */
export function getDaysToGo(start: unknown, now = getNow()): number {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(String(start)) ?? [];
  if (!year) return 0;
  const days = Date.UTC(Number(year), Number(month) - 1, Number(day)) / DAY_MS - Math.floor(now / DAY_MS);
  return Math.max(0, days);
}
