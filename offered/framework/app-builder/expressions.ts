import { evaluateText } from '@framework/app-builder/dql/resolve/evaluate';
import type { ResolverContext } from '@framework/app-builder/dql/resolve/readData';
import { createParser, parseMixedExpression } from '@framework/app-builder/dql/text/parse';
import { readQuoted } from '@framework/app-builder/dql/text/readToken';
import type { DqlExpression, DqlToken } from '@framework/app-builder/dql/tokens';
import { fail, isOk, ok, type Result } from '@framework/results/results';

/* Functions for texts with expressions in them, such as "Hello {{ name }}". */

/** Parses a text in quotes. */
export const quotedStringLiteralTokenParser = createParser((cursor): DqlToken => {
  const value = readQuoted(cursor) ?? cursor.throwExpected('a text in quotes');
  return { _tag: 'StringLiteral', value, pipes: [] };
});

/** Creates a function that fills a text with the values of its "{{ }}" groups. */
export const makeStringResolver = (text: string) => {
  const expression = parseMixedExpression(text);
  return (context: ResolverContext): Result<string, string> =>
    isOk(expression) ? evaluateText(expression.ok, context) : expression;
};

/**
 * Returns whether an expression is a single token without surrounding text. The value of such a token keeps its type.
 */
export const isPureExpression = (value: DqlExpression | DqlToken): boolean =>
  !Array.isArray(value) || value.length === 1;

export function ensurePureExpression(value: DqlExpression | DqlToken): Result<DqlToken, string> {
  const [token, ...rest] = [value].flat();
  return token && rest.length === 0
    ? ok(token)
    : fail('Expression is not pure. Please remove any characters outside of the expression.');
}

/** Returns whether a token only reads a value, without pipes. */
export const isSimpleExpression = (token: DqlToken): boolean =>
  token._tag === 'MergeField' && token.pipes.length === 0;

/** Returns whether an expression is a single constant, with or without pipes. */
export const isStatic = ([token, ...rest]: DqlExpression): boolean =>
  rest.length === 0 && /^(String|Number|Boolean)Literal$/.test(token?._tag ?? '');
