import { brands } from './brands';
import { collections, findCollection } from './collections';
import type { MenuRow } from './data/menus.data';
import { shopTabs } from './data/menus.data';
import { goods, thingsOf } from './goods';
import { menus } from './menus';

const linksOf = ({ to, items = [] }: MenuRow): string[] => [...(to ? [to] : []), ...items.flatMap(linksOf)];

test('every menu leads to collections that have something to sell', () => {
  const handles = Object.values(menus)
    .flatMap((rows) => (rows ?? []).flatMap(linksOf))
    .flatMap((link) => link.split('collections/')[1] ?? []);
  expect(handles.filter((handle) => !findCollection(handle)?.products.length)).toEqual([]);
  expect(shopTabs.filter(({ menu }) => !menus[menu])).toEqual([]);
});

test('every maker has a collection with products, and no two things share a handle', () => {
  expect(brands.filter(({ handle }) => !findCollection(handle)?.products.length)).toEqual([]);
  for (const list of [goods, collections])
    expect(new Set(list.map(({ handle }) => handle)).size).toBe(list.length);
});

test('a look is drawn with all its pieces', () => {
  const looks = goods.filter(({ pieces }) => pieces);
  expect(looks.length).toBeGreaterThan(0);
  expect(looks.filter((look) => thingsOf(look).length !== 4)).toEqual([]);
});
