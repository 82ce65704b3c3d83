/*
 * Cross-checks the hand-written loyalty rows against the images, collections and products that
 * they name by plain strings, which the compiler can't verify. Most checks collect the offending
 * entries and compare them with an empty list, so a failure prints exactly what is missing.
 */
import { existsSync } from 'node:fs';
import path from 'node:path';
import { findGeneratedImage } from '@services/image-host/findGeneratedImage';
import { findCollection } from '@services/seed/collections';
import { findReferencedProduct } from '../members';
import { memberRows } from './members.data';
import { momentRows } from './moments.data';
import { offerRows } from './offers.data';

const exists = (image: string) =>
  image.includes('.')
    ? existsSync(path.join(__dirname, '../../image-host', image))
    : findGeneratedImage(`/${image}`) !== undefined;

test('all images, collections and products of the loyalty program exist', () => {
  const images = [
    ...momentRows.flatMap(({ cover, pictures: all }) => [...all, cover ?? []].flat()),
    ...offerRows.flatMap((row) => [row.picture ?? [], ('asset' in row && row.asset) || []].flat()),
  ];
  // Complete "https:" URLs point outside the image host, so they are left out.
  expect(images.filter((image) => !image.startsWith('https:') && !exists(image))).toEqual([]);
  const collections = offerRows.flatMap((row) => ('collection' in row ? row.collection : []));
  // A known collection without products fails too, because a length of 0 is falsy.
  expect(collections.filter((handle) => !findCollection(handle)?.products.length)).toEqual([]);
  const items = Object.values(memberRows).flatMap(({ orders, wishlist }) => [
    ...wishlist,
    ...orders.flatMap((order) => order.items),
  ]);
  expect(items.filter((item) => !findReferencedProduct(item))).toEqual([]);
  expect(new Set(offerRows.map(({ id }) => id)).size).toBe(offerRows.length);
});
