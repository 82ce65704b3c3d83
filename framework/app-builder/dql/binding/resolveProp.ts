import { type Reader, readBoolean, readText } from '@framework/guards/readers';
import { isOk, ok } from '@framework/results/results';
import { attempt } from '../attempt';
import { evaluate, evaluateText } from '../resolve/evaluate';
import { isExpression } from '../resolve/isToken';
import type { ResolverContext } from '../resolve/readData';
import type { DqlExpression } from '../tokens';

/**
 * The type of a prop that a page may set to an expression, or the reader of a prop that can't be one. If an expression
 * fails or returns another type, the prop is an empty text or list, 0, `false` or undefined.
 */
export type PropType<T = unknown> =
  | 'text'
  /** Like "text", but undefined if the expression fails. */
  | 'optionalText'
  | 'number'
  | 'boolean'
  | 'list'
  /** A list of which data must pass the test. A list in the page itself is not tested. */
  | { readonly listOf: (element: unknown) => boolean }
  | 'unknown'
  | Reader<T>;

type BindableType = Exclude<PropType, Reader>;

/** A constant, to avoid re-renders. */
const EMPTY_LIST: readonly unknown[] = [];

/** A text is read as the number with which it starts. */
function parseNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  return typeof number === 'number' && !Number.isNaN(number) ? number : undefined;
}

/** Reads a list that the page itself contains, as an array or as JSON. */
function parseList(value: unknown): unknown {
  const parsed = typeof value === 'string' ? attempt(() => ok<unknown>(JSON.parse(value))) : ok(value);
  return isOk(parsed) && Array.isArray(parsed.ok) ? parsed.ok : undefined;
}

function resolveExpression(type: BindableType, expression: DqlExpression, context: ResolverContext): unknown {
  if (type === 'text' || type === 'optionalText') {
    const text = evaluateText(expression, context);
    if (isOk(text) && text.ok !== '!error') return text.ok;
    return type === 'text' ? '' : undefined;
  }
  const result = evaluate(expression, context);
  const value = isOk(result) ? result.ok : undefined;
  if (type === 'number') return parseNumber(value) ?? 0;
  if (type === 'boolean') return readBoolean(value) ?? false;
  if (type === 'unknown') return value;
  const isAllowed = type === 'list' ? () => true : type.listOf;
  return Array.isArray(value) && value.every(isAllowed) ? value : EMPTY_LIST;
}

function readPlain(type: BindableType, value: unknown): unknown {
  if (type === 'text' || type === 'optionalText') return readText(value);
  if (type === 'number') return parseNumber(value);
  if (type === 'boolean') return readBoolean(value);
  return type === 'unknown' ? value : parseList(value);
}

/** Returns the value of a prop, which the page sets to an expression or to a plain value. */
export function resolveProp(type: PropType, value: unknown, context: ResolverContext): unknown {
  if (typeof type === 'function') return type(value);
  return isExpression(value) ? resolveExpression(type, value, context) : readPlain(type, value);
}
