/*
 * Guards constant tables against accidental edits by comparing them with literal values, generated
 * sequences or patterns.
 */
import { BRANDS_LINK_MAP } from './brands';
import { brandRows } from './brands.data';
import { DRAWING_ENTRY_STATUS } from './drawings';
import { PRODUCT_TAGS } from './productTags';
import { REGION } from './regions';
import { SHOES_SIZE } from './styleQuiz';

test('enumerations have the exact values that services expect', () => {
  // Keys may differ from values: `UK` is "GB" and `WW` is "US".
  expect(REGION).toMatchObject({ CA: 'CA', EU: 'EU', JP: 'JP', UK: 'GB', WW: 'US' });
  expect(DRAWING_ENTRY_STATUS.won).toBe('WON');
  expect(PRODUCT_TAGS.inStoreOnly).toBe('In Store Only');
});

test('shoe sizes have half steps up to 12', () => {
  // Index 0 gives 3.5 and index 17 gives 12; 13 and 14 have no half steps.
  const sizes = Array.from({ length: 18 }, (_, index) => String(3.5 + index / 2)).concat('13', '14');
  expect(Object.values(SHOES_SIZE)).toEqual(sizes);
  // Size 3.5 has the key `_3_5`.
  expect(Object.keys(SHOES_SIZE)).toEqual(sizes.map((size) => `_${size.replace('.', '_')}`));
});

test('every brand has its own key, and the handle of its collection', () => {
  const keys = brandRows.map(({ key }) => key);
  // A duplicate, malformed or unsorted key makes the two lists differ.
  expect(keys).toEqual([...new Set(keys)].filter((key) => /^[a-z0-9]+$/.test(key)).sort());
  expect(Object.keys(BRANDS_LINK_MAP).filter((key) => !keys.includes(key))).toEqual(['riverlab']);
  const handles = Object.values(BRANDS_LINK_MAP);
  expect(handles.filter((handle) => !/^[a-z0-9]+(-[a-z0-9]+)*$/.test(handle))).toEqual([]);
});
