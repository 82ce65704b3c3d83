import { brandRows } from '@/core/enums/brands.data';
import type { Product } from './catalog';
import { collections, findCollection } from './collections';
import type { MenuRow } from './data/menus.data';
import { shopTabs } from './data/menus.data';
import { menus } from './menus';
import { allProducts, getAppearances } from './products';

const getLinks = ({ to, items = [] }: MenuRow): string[] => [...(to ? [to] : []), ...items.flatMap(getLinks)];

test('every menu leads to collections with products', () => {
  const handles = Object.values(menus)
    .flatMap((rows) => (rows ?? []).flatMap(getLinks))
    .flatMap((link) => link.split('collections/')[1] ?? []);
  expect(handles.filter((handle) => !findCollection(handle)?.products.length)).toEqual([]);
  expect(shopTabs.filter(({ menu }) => !menus[menu])).toEqual([]);
});

test('every brand has a collection with products, and all handles are different', () => {
  expect(brandRows.filter(({ handle }) => !findCollection(handle)?.products.length)).toEqual([]);
  for (const list of [allProducts, collections])
    expect(new Set(list.map(({ handle }) => handle)).size).toBe(list.length);
});

test('the image of a look contains all its products', () => {
  const looks = allProducts.filter(({ lookProducts }) => lookProducts);
  expect(looks.length).toBeGreaterThan(0);
  expect(looks.filter((look) => getAppearances(look).length !== 4)).toEqual([]);
});

test('unavailable products come last in every collection, and products of drawings never appear', () => {
  const isUnavailable = ({ isPlaceholder, isSoldOut, tags }: Product) =>
    isSoldOut || isPlaceholder || tags.includes('coming-soon') || tags.includes('In Store Only');
  for (const { handle, products } of collections) {
    const order = products.map((product) => (isUnavailable(product) ? 'sold out' : 'for sale'));
    expect([handle, ...order]).toEqual([handle, ...order.toSorted()]);
    expect(products.filter(({ tags }) => tags.includes('drawing'))).toEqual([]);
  }
});

test('the start of a large collection never shows two colors of a style in a row', () => {
  for (const { handle, products } of collections.filter((collection) => collection.products.length > 60)) {
    const repeated = products.slice(1, 24).filter(({ style }, index) => style === products[index]?.style);
    expect([handle, ...repeated.map(({ style }) => style)]).toEqual([handle]);
  }
});
