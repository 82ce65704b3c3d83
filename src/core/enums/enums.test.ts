import { BRANDS, BRANDS_LINK_MAP, SHOP_BRANDS } from './brands';
import { DRAWING_ENTRY_STATUS } from './drawings';
import { GeoLocationError } from './GeoLocationError';
import { PRODUCT_TAGS } from './productTags';
import { REGION } from './regions';
import { SHOES_SIZE } from './styleQuiz';

test('enumerations keep the exact values that services expect', () => {
  expect(REGION).toEqual({ CA: 'CA', EU: 'EU', JP: 'JP', UK: 'GB', WW: 'US' });
  expect(DRAWING_ENTRY_STATUS.won).toBe('WON');
  expect(PRODUCT_TAGS.inStoreOnly).toBe('In Store Only');
  expect(Object.keys(PRODUCT_TAGS)).toHaveLength(24);
});

test('shoe sizes go up by halves to 12, then by wholes', () => {
  const sizes = Array.from({ length: 18 }, (_, index) => String(3.5 + index / 2)).concat('13', '14');
  expect(Object.values(SHOES_SIZE)).toEqual(sizes);
  expect(Object.keys(SHOES_SIZE)).toEqual(sizes.map((size) => `_${size.replace('.', '_')}`));
});

test('a location failure keeps the message of the service', () => {
  const error = new GeoLocationError({ message: 'No signal', code: 2 });
  expect(error).toBeInstanceOf(Error);
  expect([String(error), error.code]).toEqual(['GeoLocationError: No signal', 2]);
});

test('every brand has its own key, and the handle of its collection', () => {
  const keys = Object.keys(BRANDS);
  expect(keys).toHaveLength(176);
  expect(keys).toEqual(keys.filter((key) => /^[a-z0-9]+$/.test(key)).sort());
  expect(Object.values(BRANDS)).toEqual(keys);
  expect(BRANDS.corla).toBe('corla');

  const links = Object.entries(BRANDS_LINK_MAP);
  expect(links.map(([key]) => key).filter((key) => !BRANDS[key])).toHaveLength(1);
  expect(keys.filter((key) => !BRANDS_LINK_MAP[key])).toHaveLength(1);
  expect(links.filter(([key, handle]) => handle.replaceAll('-', '') === key)).toHaveLength(156);
  expect(links.filter(([key, handle]) => handle === key)).toHaveLength(80);
});

test('14 brands have another name at the shop', () => {
  expect(Object.keys(SHOP_BRANDS)).toEqual(Object.keys(BRANDS));
  expect(Object.entries(SHOP_BRANDS).filter(([key, value]) => key !== value)).toHaveLength(14);
  expect(() => Object.assign(SHOP_BRANDS, { corla: 'other' })).toThrow();
});
