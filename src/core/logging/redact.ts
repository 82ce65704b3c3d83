import { isObject } from '@framework/guards/isObject';
import { isPrivateAttribute, isPrivateName } from '@framework/storefront-api/privateNames';
import { redactText } from './redactText';

/** The copies made so far, for values that contain themselves. */
type Copies = Map<object, unknown>;

function copyMembers<T extends object>(value: object, copy: T, copies: Copies, maxDepth: number): T {
  const isAttribute = isPrivateAttribute(value);
  for (const name of Object.keys(value)) {
    if (isPrivateName(name) || (isAttribute && name === 'value')) continue;
    Reflect.set(copy, name, copyValue(Reflect.get(value, name), copies, maxDepth));
  }
  return copy;
}

function copyError(error: Error, copies: Copies, maxDepth: number): Error {
  const copy = new Error(redactText(error.message));
  copies.set(error, copy);
  copy.name = error.name;
  copy.stack = error.stack && redactText(error.stack);
  if (error.cause !== undefined) copy.cause = copyValue(error.cause, copies, maxDepth);
  return copyMembers(error, copy, copies, maxDepth);
}

function copyList(list: unknown[], copies: Copies, maxDepth: number): unknown[] {
  const copy: unknown[] = [];
  copies.set(list, copy);
  for (const item of list) copy.push(copyValue(item, copies, maxDepth));
  return copy;
}

function copyObject(value: object, copies: Copies, maxDepth: number): unknown {
  const isError = value instanceof Error;
  // Dates and decimals are copied in their JSON form, since their properties are meaningless.
  if (!isError && 'toJSON' in value && typeof value.toJSON === 'function') {
    return copyValue(value.toJSON(), copies, maxDepth);
  }
  if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
  if (maxDepth === 0) return Array.isArray(value) ? '[Array]' : '[Object]';
  if (isError) return copyError(value, copies, maxDepth - 1);
  if (Array.isArray(value)) return copyList(value, copies, maxDepth - 1);
  const copy = {};
  copies.set(value, copy);
  return copyMembers(value, copy, copies, maxDepth - 1);
}

function copyValue(value: unknown, copies: Copies, maxDepth: number): unknown {
  if (typeof value === 'string') return redactText(value);
  if (typeof value !== 'object' || value === null) return value;
  return copies.get(value) ?? copyObject(value, copies, maxDepth);
}

/**
 * The returned copies. They are not copied again, since a breadcrumb's data is redacted twice. So never add anything to
 * a copy: create a new record with its properties instead.
 */
const redacted = new WeakSet<object>();

/**
 * Copies a value for logs, reports and events, without secrets and personal data. Objects below the maximum depth are
 * replaced by their type, such as "[Array]".
 */
export function redact(value: string): string;
export function redact(value: Record<string, unknown>, maxDepth?: number): Record<string, unknown>;
export function redact(value: unknown, maxDepth?: number): unknown;
export function redact(value: unknown, maxDepth = Number.POSITIVE_INFINITY): unknown {
  if (isObject(value) && maxDepth === Number.POSITIVE_INFINITY && redacted.has(value)) return value;
  const copy = copyValue(value, new Map(), maxDepth);
  if (isObject(copy)) redacted.add(copy);
  return copy;
}
