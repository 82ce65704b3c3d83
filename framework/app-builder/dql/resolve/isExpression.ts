import { isObject } from '@framework/guards/isObject';
import type { DqlExpression } from '../tokens';

/** Returns whether a prop is an expression. Only the first token is checked. */
export const isExpression = (value: unknown): value is DqlExpression =>
  Array.isArray(value) && isObject(value[0]) && '_tag' in value[0] && 'pipes' in value[0];
