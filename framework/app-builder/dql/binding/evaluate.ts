import { isObject } from '@framework/guards/isObject';
import type { Result } from '@framework/results/results';
import { attempt } from '../attempt';
import type { ResolverContext } from '../resolve/ResolverContext';
import { makeResolver, resolveToData, resolveToJoinedString } from '../resolve/resolvers';
import type { DqlExpression } from '../tokens';

/** Whether a prop is to be resolved. Lists of anything else are plain values. */
export const isBound = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && value.length > 0 && value.every((token) => isObject(token) && '_tag' in token);

/**
 * The value that the first part of an expression comes to. Published values may be anything, and one that can't be read must
 * not end the drawing.
 */
export const evaluate = (expression: DqlExpression, context: ResolverContext): Result<unknown, string> =>
  attempt(() => resolveToData()(makeResolver(expression)(context)));

/** The text that an expression comes to as a whole, with "!error" for each part that failed. */
export const evaluateText = (expression: DqlExpression, context: ResolverContext): Result<string, string> =>
  attempt(() => resolveToJoinedString()(makeResolver(expression)(context)));
