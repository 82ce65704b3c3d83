import { isObject } from '@framework/guards/isObject';
import { type DqlExpression, type DqlToken, MAX_NESTING } from '../tokens';

/** Returns whether a prop is an expression. Only the first token is checked. */
export const isExpression = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && isObject(value[0]) && '_tag' in value[0] && 'pipes' in value[0];

const isNamed = (value: unknown): boolean => isObject(value) && typeof value.name === 'string';

function isScope(value: unknown): boolean {
  if (!isObject(value)) return false;
  if (value._tag === 'TaggedIndexedContext') return isObject(value.value);
  return value._tag !== 'IndexedContext' || typeof (value.value ?? 0) === 'number';
}

const isValidScopeWithPath = (value: unknown): boolean =>
  isObject(value) && isScope(value.dataContext) && Array.isArray(value.paths) && value.paths.every(isNamed);

const isPipe = (value: unknown, depth: number): boolean =>
  isObject(value) &&
  typeof value.name === 'string' &&
  Array.isArray(value.args) &&
  value.args.every((argument) => isToken(argument, depth + 1));

/**
 * Returns whether a token can be evaluated. Pages are untrusted input, and `isExpression` checks only the first token.
 */
export function isToken(value: unknown, depth = 0): value is DqlToken {
  if (depth > MAX_NESTING || !isObject(value) || !Array.isArray(value.pipes)) return false;
  if (value._tag === 'MergeField' && !isValidScopeWithPath(value.value)) return false;
  if (value._tag === 'RegExpLiteral' && !isObject(value.value)) return false;
  return value.pipes.every((pipe) => isPipe(pipe, depth));
}
