import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { emit } from '@framework/engagement/service/eventBus';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type DashboardItem, defaultLabels } from './contents';
import { getItemLinks } from './ItemActions';
import { userPreferencesService } from './itemStatuses';
import { getDaysToGo, getProgress, type Status } from './progress';

const getUserPreferences = jest
  .spyOn(userPreferencesService, 'getUserPreferences')
  .mockResolvedValue(new Map());

const plan = [{ item: { kind: 'hat' } }, { item: { kind: 'hat' } }, { item: { kind: 'coat' } }];
const data = { size: 'S', plan, more: { first: 'true' } };
const createOpenItems = (count: number): DashboardItem[] => Array.from({ length: count }, () => ({}));

test.each<[string, DashboardItem, Status | undefined, Status, number]>([
  ['is open', {}, undefined, 'open', 0],
  ['has the status selected by the shopper', {}, 'hidden', 'hidden', 0],
  [
    'is done if the shopper’s data matches',
    { match: { path: 'more.first', value: true } },
    'hidden',
    'done',
    0,
  ],
  [
    'is done if entries of a list match',
    { match: { list: 'plan', path: 'item.kind', value: 'hat' } },
    undefined,
    'done',
    2,
  ],
  [
    'is open if no entry of a list matches',
    { match: { list: 'plan', path: 'item.kind', value: 'bag' } },
    undefined,
    'open',
    0,
  ],
  ['is open if the data lacks the path', { match: { path: 'size.toString' } }, undefined, 'open', 0],
])('an item %s', (_case, more, selected, status, count) => {
  const item = { ...more, identifier: 'a' };
  const { groups } = getProgress({ first: { items: [item] } }, new Map(selected && [['a', selected]]), data);
  expect(groups[0]?.items).toEqual([{ item, status, count }]);
});

test('a dashboard counts the items that are no longer open, and lists dismissed ones last', () => {
  const done = { match: { path: 'size', value: 'S' } };
  const contents = {
    first: { items: [{ identifier: 'a' }, ...createOpenItems(3), { isHidden: true }] },
    second: { items: [done, ...createOpenItems(2)] },
    third: { items: [done, ...createOpenItems(2)] },
  };
  const { groups, percentage } = getProgress(contents, new Map([['a', 'hidden']]), data);
  expect(percentage).toBe(30);
  expect(groups.map(({ doneCount, percentage, share }) => [doneCount, percentage, share])).toEqual([
    [1, 25, 10],
    [1, 33, 10],
    [1, 33, 10],
  ]);
  expect(groups[0]?.items.at(-1)?.item.identifier).toBe('a');
  expect(getProgress({}, new Map(), {}).percentage).toBe(0);
});

test.each([
  ['20300503', 2],
  ['20300501', 0],
  ['20290101', 0],
  [undefined, 0],
])('until %s, %d days are left', (start, days) => {
  expect(getDaysToGo(start, Date.parse('2030-05-01T23:00:00Z'))).toBe(days);
});

const links = { link: '/start', doneLink: '/done' };
const explore = { ...links, exploreLink: '/more', exploreLabel: 'More' };

test.each<[Status, DashboardItem, string[]]>([
  ['open', { ...links, hidesDetails: true }, ['/start dashboard-booking']],
  ['done', links, ['/done dashboard-details']],
  ['done', { ...explore, exploreLabel: undefined }, ['/done dashboard-details']],
  ['done', explore, ['/more dashboard-booking', '/done dashboard-details']],
  ['done', { ...explore, hidesDetails: true }, []],
  ['done', { ...explore, hidesDetails: true, kind: 'event' }, ['/more dashboard-booking']],
])('an item that is %s, with %j, links to %j', (status, item, expected) => {
  const itemLinks = getItemLinks(item, defaultLabels, status);
  expect(itemLinks.map(({ link, tag }) => `${link} ${tag}`)).toEqual(expected);
});

test('an item can be dismissed and restored', async () => {
  getUserPreferences.mockResolvedValue(new Map([['hat', 'hidden']]));
  const setUserPreference = jest
    .spyOn(userPreferencesService, 'setUserPreference')
    .mockImplementation(async (id, choice) => emit('cardStateChanged', { id, choice }));
  const items = [
    { identifier: 'hat', title: 'Hat' },
    { identifier: 'bag', categoryId: 'bags', title: 'Bag' },
  ];
  const { handleAction } = await renderBlocks(
    [{ private_type: 'DashboardOrv', contents: { first: { items } } }],
    { context: { dynamicData: { email: 'june@a.test' } } },
  );
  expect(userPreferencesService.reservationId).toBe('june@a.test_');
  expect(screen.getByText('1 of 2')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Not for me' }));
  expect(handleAction).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'modal', value: 'bag', tag: 'bags' }),
  );

  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Undo' })));
  expect(setUserPreference).toHaveBeenCalledWith('hat', 'default');
  expect(screen.getByText('0 of 2')).toBeVisible();
  await act(async () => emit('cardStateChanged', { id: 'bag', choice: 'external' }));
  expect(screen.getByText('1 of 2')).toBeVisible();
});
