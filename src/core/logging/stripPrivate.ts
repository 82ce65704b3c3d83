import { isObject } from '@framework/guards/isObject';
import { isPrivateAttribute, isPrivateName } from '@framework/storefront-api/privateNames';
import { stripText } from './stripText';

/** The copies made so far, for values that contain themselves. */
type Copies = Map<object, unknown>;

function copyMembers<T extends object>(value: object, copy: T, copies: Copies, levels: number): T {
  const isAttribute = isPrivateAttribute(value);
  for (const name of Object.keys(value)) {
    if (isPrivateName(name) || (isAttribute && name === 'value')) continue;
    Reflect.set(copy, name, copyValue(Reflect.get(value, name), copies, levels));
  }
  return copy;
}

function copyError(error: Error, copies: Copies, levels: number): Error {
  const copy = new Error(stripText(error.message));
  copies.set(error, copy);
  copy.name = error.name;
  copy.stack = error.stack && stripText(error.stack);
  if (error.cause !== undefined) copy.cause = copyValue(error.cause, copies, levels);
  return copyMembers(error, copy, copies, levels);
}

function copyList(list: unknown[], copies: Copies, levels: number): unknown[] {
  const copy: unknown[] = [];
  copies.set(list, copy);
  for (const item of list) copy.push(copyValue(item, copies, levels));
  return copy;
}

function copyObject(value: object, copies: Copies, levels: number): unknown {
  const isError = value instanceof Error;
  // Dates and decimals are copied in their JSON form, since their properties are meaningless.
  if (!isError && 'toJSON' in value && typeof value.toJSON === 'function') {
    return copyValue(value.toJSON(), copies, levels);
  }
  if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
  if (levels === 0) return Array.isArray(value) ? '[Array]' : '[Object]';
  if (isError) return copyError(value, copies, levels - 1);
  if (Array.isArray(value)) return copyList(value, copies, levels - 1);
  const copy = {};
  copies.set(value, copy);
  return copyMembers(value, copy, copies, levels - 1);
}

function copyValue(value: unknown, copies: Copies, levels: number): unknown {
  if (typeof value === 'string') return stripText(value);
  if (typeof value !== 'object' || value === null) return value;
  return copies.get(value) ?? copyObject(value, copies, levels);
}

/**
 * The returned copies. A breadcrumb's data comes here twice, and is searched only once, so never add anything to a
 * copy: create a new record with the copy's properties.
 */
const stripped = new WeakSet<object>();

/**
 * Copies a value for logs, reports and events, without secrets and personal data. Only names values below the given
 * number of levels.
 */
export function stripPrivate(value: string): string;
export function stripPrivate(value: Record<string, unknown>, levels?: number): Record<string, unknown>;
export function stripPrivate(value: unknown, levels?: number): unknown;
export function stripPrivate(value: unknown, levels = Number.POSITIVE_INFINITY): unknown {
  if (isObject(value) && levels === Number.POSITIVE_INFINITY && stripped.has(value)) return value;
  const copy = copyValue(value, new Map(), levels);
  if (isObject(copy)) stripped.add(copy);
  return copy;
}
