import { readdirSync } from 'node:fs';
import { appIcons, getAppIconName } from './appIcons';
import { offerKeysByIconName } from './appIcons.data';

const fileKeys = Object.keys(offerKeysByIconName);
const iconKeys = Object.values(offerKeysByIconName).filter((key) => key !== undefined);

test.each([
  ['corla__original', 'corlaboxlogowhite'],
  ['Corla__Original', undefined],
  ['Loyalty__Employee__Icon__v1', 'loyaltyemployee'],
  ['constructor', undefined],
  ['', undefined],
  [undefined, undefined],
])('the offer %s unlocks the icon %s', (iconKey, fileKey) => {
  expect(getAppIconName(iconKey)).toBe(fileKey);
});

test('an icon has an image with or without an offer, and other names have none', () => {
  expect(appIcons(getAppIconName('corla__original'))).toBeDefined();
  expect(iconKeys).not.toContain('corlaboxlogoblack');
  expect(appIcons('corlaboxlogoblack')).toBeDefined();
  for (const key of [undefined, '', 'constructor', 'corla__original']) expect(appIcons(key)).toBeUndefined();
});

test('the listed icons are those with an image file, and no two belong to the same offer', () => {
  expect(readdirSync('public/pictures/app-icons').sort()).toEqual(fileKeys.map((key) => `${key}.png`).sort());
  expect(new Set(iconKeys).size).toBe(iconKeys.length);
  // Android's launcher icons only accept such names.
  expect(fileKeys.filter((key) => !/^[a-z]+$/.test(key))).toEqual([]);
  expect(iconKeys.filter((key) => !/^[A-Za-z]+(__?[A-Za-z0-9]+)+$/.test(key))).toEqual([]);
});
