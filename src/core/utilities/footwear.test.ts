import { i18n, keys } from '@/i18n/i18n';
import { getFootwearSizeMessage } from './footwear';

const translate = (...names: (keyof typeof keys.pdp)[]) =>
  names.map((name) => i18n.string(String(keys.pdp[name]))).join('');

test.each([
  ['men only', 'Runner', ['footwear', 'mens'], () => undefined],
  ['unisex', undefined, ['Footwear-low', 'mens', 'wmns'], () => translate('fw1', 'menSizing', 'fw2')],
  [
    'unisex in women’s sizes',
    'WMNS Runner',
    ['footwear', 'mens', 'wmns'],
    () => translate('fw1', 'womenSizing', 'fw2'),
  ],
  ['a unisex shirt', 'WMNS Tee', ['tees', 'mens', 'wmns'], () => undefined],
  ['UK sizes only', 'Boot', ['footwear', 'uk-sizing'], () => translate('clarksUkSizing')],
  [
    'unisex in UK sizes',
    'Boot',
    ['footwear', 'mens', 'wmns', 'uk-sizing'],
    () => `${translate('fw1', 'menSizing', 'fw2')} ${translate('clarksUkSizing')}`,
  ],
])('the size message of footwear for %s', (_name, title, tags, getExpected) => {
  expect(getFootwearSizeMessage(title, tags)).toBe(getExpected());
});
