import { fail, flatMap, isOk, mapOk, ok, type Result } from '@framework/results/results';
import { outputToString } from '../pipes/outputToString';
import { parsePureExpression } from '../text/parse';
import type { DqlExpression } from '../tokens';
import { isToken } from './isToken';
import type { ResolverContext } from './ResolverContext';
import { getValue, resolveAST } from './resolveAST';

type Resolved = Result<unknown, string>;

/** Evaluates each token of an expression, in order. */
export const makeResolver =
  (expression: DqlExpression) =>
  (context: ResolverContext): Resolved[] => {
    const resolve = resolveAST(context);
    return expression.map((token) =>
      isToken(token) ? mapOk(getValue)(resolve(token)) : fail('This is no expression'),
    );
  };

/** Returns the value of an expression's first token. */
export const resolveToData =
  () =>
  ([first = fail('The expression is empty')]: readonly Resolved[]): Resolved =>
    first;

/** Joins the values of all tokens to one text, with a placeholder for each token that failed. */
export const resolveToJoinedString =
  (placeholder = '!error') =>
  (results: readonly Resolved[]): Result<string, never> =>
    ok(results.map((result) => (isOk(result) ? outputToString(result.ok) : placeholder)).join(''));

/** Creates a function that returns the value of a text with a single "{{ }}" group. */
export const makeRawDataResolver = (text: string) => {
  const expression = parsePureExpression(text);
  return (context: ResolverContext): Resolved =>
    flatMap((tokens: DqlExpression) => resolveToData()(makeResolver(tokens)(context)))(expression);
};
