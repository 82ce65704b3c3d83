import { isObject } from '@framework/guards/isObject';
import type { Result } from '@framework/results/results';
import { attempt } from '../attempt';
import type { ResolverContext } from '../resolve/ResolverContext';
import { makeResolver, resolveToData, resolveToJoinedString } from '../resolve/resolvers';
import type { DqlExpression } from '../tokens';

/** Returns whether a prop is an expression, which must be evaluated. Lists of anything else are plain values. */
export const isBound = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && value.length > 0 && value.every((token) => isObject(token) && '_tag' in token);

/**
 * Returns the value of an expression's first token. Published values may be anything, so an error while reading one
 * becomes a failure instead of breaking the render.
 */
export const evaluate = (expression: DqlExpression, context: ResolverContext): Result<unknown, string> =>
  attempt(() => resolveToData()(makeResolver(expression)(context)));

/** Returns the text of a whole expression, with "!error" for each token that failed. */
export const evaluateText = (expression: DqlExpression, context: ResolverContext): Result<string, string> =>
  attempt(() => resolveToJoinedString()(makeResolver(expression)(context)));
