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

/** Whether a prop of a component is an expression. Only the first token is looked at. */
export const isExpression = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && isObject(value[0]) && '_tag' in value[0] && 'pipes' in value[0];

/**
 * Whether an expression is a single token without any text around it. The value of such a token need not become text.
 */
export const isPureExpression = (value: DqlExpression | DqlToken): boolean =>
  !Array.isArray(value) || value.length === 1;

export function ensurePureExpression(value: DqlExpression | DqlToken): Result<DqlToken, string> {
  const [token, ...others] = [value].flat();
  return token && others.length === 0
    ? ok(token)
    : fail('Expression is not pure. Please remove any characters outside of the expression.');
}

/** Whether a token only reads a value, without any pipes. */
export const isSimpleExpression = (token: DqlToken): token is MergeField =>
  isMergeFieldLiteral(token) && token.pipes.length === 0;

/** Whether an expression is a single constant, with or without pipes. */
export const isStatic = ([token, ...others]: DqlExpression): boolean =>
  others.length === 0 && (isStringLiteral(token) || isNumberLiteral(token) || isBooleanLiteral(token));
