import { bind } from '@framework/app-builder/testing/bind';
import { text } from '@framework/app-builder/testing/tokens';
import { fail, isOk, ok } from '@framework/results/results';
import {
  ensurePureExpression,
  isPureExpression,
  isStatic,
  makeStringResolver,
  quotedStringLiteralTokenParser,
} from './expressions';

it('fills a text with values, unless it is broken', () => {
  const record = { contexts: [{ name: 'Ann' }] };
  expect(makeStringResolver('Hi {{ name }}!')(record)).toEqual(ok('Hi Ann!'));
  expect(makeStringResolver('Hi {{ name')(record)).toEqual(fail(expect.any(String)));
});

it('parses a text in quotes', () => {
  expect(quotedStringLiteralTokenParser("'it\\'s \"1\"'")).toEqual(ok(text('it\'s "1"')));
  expect(isOk(quotedStringLiteralTokenParser('bare'))).toBe(false);
});

it('distinguishes a single value from a text with values in it', () => {
  const [token] = bind('{{ a }}');
  expect(token && ensurePureExpression(token)).toEqual(ok(token));
  expect(ensurePureExpression(bind('{{ a }}'))).toEqual(ok(token));
  expect(ensurePureExpression(bind('{{ a }}.'))).toEqual(
    fail('Expression is not pure. Please remove any characters outside of the expression.'),
  );
  expect([bind('a'), bind('a{{ b }}'), []].map(isPureExpression)).toEqual([true, false, false]);
});

it('treats a single constant as static, even with pipes', () => {
  const texts = ['a', '{{ "a" | upperCase }}', '{{ 5 }}', '{{ true }}', '{{ null }}', '{{ a }}', 'a{{ 5 }}'];
  expect(texts.map((text) => isStatic(bind(text)))).toEqual([true, true, true, true, false, false, false]);
});
