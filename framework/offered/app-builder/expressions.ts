import type { ResolverContext } from '@framework/app-builder/dql/resolve/ResolverContext';
import { readMember } from '@framework/app-builder/dql/resolve/readMember';
import { makeResolver, resolveToJoinedString } from '@framework/app-builder/dql/resolve/resolvers';
import { createParser, parseMixedExpression } from '@framework/app-builder/dql/text/parse';
import { readQuoted } from '@framework/app-builder/dql/text/quotes';
import { fail, flatMap, ok, type Result } from '@framework/results/results';
import {
  type DqlExpression,
  type DqlToken,
  isBooleanLiteral,
  isMergeFieldLiteral,
  isNumberLiteral,
  isStringLiteral,
  type MergeField,
  makeStringLiteral,
} from './tokens';

/* Functions for texts with expressions in them, such as "Hello {{ name }}". */

/** Parses a text in quotes. */
export const quotedStringLiteralTokenParser = createParser((cursor) =>
  makeStringLiteral(readQuoted(cursor) ?? cursor.throwExpected('a text in quotes')),
);

/** Creates a function that fills a text with the values of its "{{ }}" groups. */
export const makeStringResolver = (text: string) => {
  const expression = parseMixedExpression(text);
  return (context: ResolverContext): Result<string, string> =>
    flatMap((tokens: DqlExpression) => resolveToJoinedString()(makeResolver(tokens)(context)))(expression);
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
export const isSimpleExpression = (token: DqlToken): token is MergeField =>
  isMergeFieldLiteral(token) && token.pipes.length === 0;

/** Returns whether an expression is a single constant, with or without pipes. */
export const isStatic = ([token, ...rest]: DqlExpression): boolean =>
  rest.length === 0 && (isStringLiteral(token) || isNumberLiteral(token) || isBooleanLiteral(token));

/** A path from a value to something inside it. */
type PathLens = { get(value: unknown): Result<unknown, string> };

/** Creates the path to the value itself. */
export const id = (): PathLens => ({ get: ok });

export const fromPath = (name: string): PathLens => ({ get: (value) => readMember(value, name) });

export const composeLens =
  (next: PathLens) =>
  (previous: PathLens): PathLens => ({ get: (value) => flatMap(next.get)(previous.get(value)) });
