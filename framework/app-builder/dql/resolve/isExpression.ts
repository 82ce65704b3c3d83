import { isObject } from '@framework/guards/isObject';
import { fail, ok, type Result } from '@framework/results/results';
import {
  type DqlExpression,
  type DqlToken,
  isBooleanLiteral,
  isMergeFieldLiteral,
  isNumberLiteral,
  isStringLiteral,
  type MergeField,
} from '../tokens';

/** Returns whether a prop is an expression. Only the first token is checked. */
export const isExpression = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && isObject(value[0]) && '_tag' in value[0] && 'pipes' in value[0];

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
