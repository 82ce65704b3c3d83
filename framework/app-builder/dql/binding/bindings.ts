import { isObject } from '@framework/guards/isObject';
import { type Reader, readBoolean, readText } from '@framework/guards/readers';
import { fail, isOk, ok, type Result } from '@framework/results/results';
import { attempt } from '../attempt';
import { evaluate, evaluateText } from '../resolve/evaluate';
import { isExpression } from '../resolve/isExpression';
import type { ResolverContext } from '../resolve/ResolverContext';
import type { DqlExpression } from '../tokens';

/** The type of a bound prop's value. */
export type ValueType = { guard(value: unknown): boolean };

/** The types of a record's entries: one for all of them, or one for each key. */
export type RecordType = ValueType | Readonly<Record<string, ValueType>>;

/** Resolves the expressions of a prop. A prop without an expression is unchanged. */
export type Binding = {
  expressionsIn(value: unknown): readonly DqlExpression[];
  resolve(value: unknown, context: ResolverContext): unknown;
};

/** Binds a prop that is a single expression. `read` converts a prop without an expression. */
const bindExpression = (
  resolve: (expression: DqlExpression, context: ResolverContext) => unknown,
  read: Reader,
): Binding => ({
  expressionsIn: (value) => (isExpression(value) ? [value] : []),
  resolve: (value, context) => (isExpression(value) ? resolve(value, context) : read(value)),
});

/** Reads a prop that can't be an expression. */
export const bindPlain = (read: Reader): Binding => ({ expressionsIn: () => [], resolve: read });

/** `fallback` replaces the text if it is a single expression that fails. */
export const bindText = (fallback?: string): Binding =>
  bindExpression((expression, context) => {
    const result = evaluateText(expression, context);
    return isOk(result) && result.ok !== '!error' ? result.ok : fallback;
  }, readText);

/** `fallback` replaces a value that is missing or has the wrong type. */
const bindData = (read: Reader, fallback?: unknown, readPlain = read): Binding =>
  bindExpression((expression, context) => {
    const result = evaluate(expression, context);
    const value = isOk(result) ? read(result.ok) : undefined;
    return value === undefined ? fallback : value;
  }, readPlain);

/** A text is read as the number with which it starts. */
function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  return typeof number === 'number' && !Number.isNaN(number) ? number : undefined;
}

export const numberBinding = bindData(readNumber, 0);
export const booleanBinding = bindData(readBoolean, false);
export const unknownBinding = bindData((value) => value);

/** Reads a list that the page itself contains, as an array or as JSON. */
function readList(value: unknown): unknown {
  if (typeof value !== 'string') return Array.isArray(value) ? value : undefined;
  const parsed = attempt(() => ok<unknown>(JSON.parse(value)));
  return isOk(parsed) && Array.isArray(parsed.ok) ? parsed.ok : undefined;
}

/** Only lists from data must match the type. A list that the page itself contains is not checked. */
export const bindList = ({ guard }: ValueType): Binding =>
  bindData((value) => (guard(value) ? value : undefined), [], readList);

/** Evaluates an expression within a list or a record. A failure becomes the text "!error" if the type allows one. */
function resolveEntry(
  expression: DqlExpression,
  context: ResolverContext,
  type: ValueType | undefined,
): Result<unknown, string> {
  const data = evaluate(expression, context);
  const value = isOk(data) ? data : evaluateText(expression, context);
  return isOk(value) && !type?.guard(value.ok) ? fail('value is of wrong type') : value;
}

const isListOfExpressions = (value: unknown): value is readonly DqlExpression[] =>
  Array.isArray(value) && value.every(isExpression);

/** Binds a list with an expression for each element. If one of them fails, all elements are empty. */
export const bindElements = (type: ValueType): Binding => ({
  expressionsIn: (value) => (isListOfExpressions(value) ? value : []),
  resolve(value, context) {
    if (!isListOfExpressions(value)) return value;
    const elements = value.map((expression) => resolveEntry(expression, context, type));
    const haveAllSucceeded = elements.every(isOk);
    return elements.map((element) => (haveAllSucceeded && isOk(element) ? element.ok : undefined));
  },
});

const isValueType = (type: RecordType): type is ValueType => typeof type.guard === 'function';

/** Binds a record with expressions among its entries. If one of them fails, the record is empty. */
export const bindEntries = (type: RecordType): Binding => {
  const getEntryType = (key: string) =>
    isValueType(type) ? type : Object.hasOwn(type, key) ? type[key] : undefined;
  const expressionsIn = (value: unknown) =>
    isObject(value) ? Object.values(value).filter(isExpression) : [];
  return {
    expressionsIn,
    resolve(value, context) {
      if (!isObject(value) || expressionsIn(value).length === 0) return value;
      const entries = Object.entries(value).map(([key, entry]) => {
        const result = isExpression(entry) ? resolveEntry(entry, context, getEntryType(key)) : ok(entry);
        return [key, result] as const;
      });
      const resolved = entries.flatMap(([key, entry]) => (isOk(entry) ? [[key, entry.ok]] : []));
      return resolved.length === entries.length ? Object.fromEntries(resolved) : {};
    },
  };
};
