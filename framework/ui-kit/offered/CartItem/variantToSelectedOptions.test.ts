import { sampleLine } from './sampleLine';
import { variantToSelectedOptions } from './variantToSelectedOptions';

const [color, size] = sampleLine.options ?? [];
const CHALK = ['Color', 'Chalk'];
const MEDIUM = ['Size', 'Medium'];

test.each([
  ['all that was chosen', {}, [CHALK, MEDIUM]],
  ['nothing of another variant', { productId: '1' }, []],
  ['no option that is not known', { options: color && [color] }, [CHALK]],
  ['no value that is not known', { options: color && size && [color, { ...size, values: [] }] }, [CHALK]],
])('the options of a line contain %s', (_what, change, pairs) => {
  expect(variantToSelectedOptions({ ...sampleLine, ...change })).toEqual(pairs);
});
