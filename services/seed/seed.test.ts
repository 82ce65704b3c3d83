import { brands } from './brands';
import type { Product } from './catalogue';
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

test('what cannot be bought stands last in every collection, and raffled things in none', () => {
  const isGone = ({ isPlaceholder, isSoldOut, tags }: Product) =>
    isSoldOut || isPlaceholder || tags.includes('coming-soon') || tags.includes('In Store Only');
  for (const { handle, products } of collections) {
    const order = products.map((product) => (isGone(product) ? 'sold out' : 'for sale'));
    expect([handle, ...order]).toEqual([handle, ...order.toSorted()]);
    expect(products.filter(({ tags }) => tags.includes('drawing'))).toEqual([]);
  }
});

test('the first screens of a large collection show no style twice in a row', () => {
  for (const { handle, products } of collections.filter((collection) => collection.products.length > 60)) {
    const twice = products.slice(1, 24).filter(({ style }, index) => style === products[index]?.style);
    expect([handle, ...twice.map(({ style }) => style)]).toEqual([handle]);
  }
});
