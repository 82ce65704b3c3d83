import { field, tagged, thisField } from '@framework/app-builder/testing/tokens';
import { isOk, ok } from '@framework/results/results';
import { parseEmbeddedExpression } from './useDQL';

test('parses an embedded expression with or without braces', () => {
  expect(parseEmbeddedExpression('$this')).toEqual(ok([thisField()]));
  expect(parseEmbeddedExpression('{{ $(ProductZone[1])}}')).toEqual(ok([field(tagged('ProductZone', 1))]));
  expect(isOk(parseEmbeddedExpression('Hello {{ name }}'))).toBe(false);
});
