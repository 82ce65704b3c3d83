import { sampleLineItem } from './sampleLineItem';
import { variantToSelectedOptions } from './variantToSelectedOptions';

const [color, size] = sampleLineItem.options ?? [];
const CHALK = ['Color', 'Chalk'];
const MEDIUM = ['Size', 'Medium'];

test.each([
  ['all selected options', {}, [CHALK, MEDIUM]],
  ['no options of another variant', { productId: '1' }, []],
  ['no unknown option', { options: color && [color] }, [CHALK]],
  ['no unknown value', { options: color && size && [color, { ...size, values: [] }] }, [CHALK]],
])('returns %s', (_name, change, pairs) => {
  expect(variantToSelectedOptions({ ...sampleLineItem, ...change })).toEqual(pairs);
});
