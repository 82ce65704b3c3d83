import { i18n, keys } from '@/i18n/i18n';
import { getFootwearSizeMessage } from './footwear';

const text = (...names: (keyof typeof keys.pdp)[]) =>
  names.map((name) => i18n.string(String(keys.pdp[name]))).join('');

test.each([
  ['only men', 'Runner', ['footwear', 'mens'], () => undefined],
  ['unisex', undefined, ['Footwear-low', 'mens', 'wmns'], () => text('fw1', 'menSizing', 'fw2')],
  [
    'unisex in women’s sizes',
    'WMNS Runner',
    ['footwear', 'mens', 'wmns'],
    () => text('fw1', 'womenSizing', 'fw2'),
  ],
  ['a unisex shirt', 'WMNS Tee', ['tees', 'mens', 'wmns'], () => undefined],
  ['UK sizes only', 'Boot', ['footwear', 'uk-sizing'], () => text('clarksUkSizing')],
  [
    'unisex in UK sizes',
    'Boot',
    ['footwear', 'mens', 'wmns', 'uk-sizing'],
    () => `${text('fw1', 'menSizing', 'fw2')} ${text('clarksUkSizing')}`,
  ],
])('the size message of footwear for %s', (_name, title, tags, getExpected) => {
  expect(getFootwearSizeMessage(title, tags)).toBe(getExpected());
});
