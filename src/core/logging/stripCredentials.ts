import { isSecretAttribute, isSecretName, stripText } from './secretTexts';

/** The copies made so far, so that what refers to itself does so in the copy too. */
type Copies = Map<object, unknown>;

function copyMembers<T extends object>(value: object, copy: T, copies: Copies): T {
  const isAttribute = 'key' in value && isSecretAttribute(value.key);
  Object.keys(value).forEach((name) => {
    if (isSecretName(name) || (isAttribute && name === 'value')) return;
    Reflect.set(copy, name, copyValue(Reflect.get(value, name), copies));
  });
  return copy;
}

function copyError(error: Error, copies: Copies): Error {
  const copy = new Error(stripText(error.message));
  copies.set(error, copy);
  copy.name = error.name;
  copy.stack = error.stack && stripText(error.stack);
  if (error.cause !== undefined) copy.cause = copyValue(error.cause, copies);
  return copyMembers(error, copy, copies);
}

function copyList(list: unknown[], copies: Copies): unknown[] {
  const copy: unknown[] = [];
  copies.set(list, copy);
  list.forEach((item) => {
    copy.push(copyValue(item, copies));
  });
  return copy;
}

function copyObject(value: object, copies: Copies): unknown {
  if (Array.isArray(value)) return copyList(value, copies);
  if (value instanceof Error) return copyError(value, copies);
  if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
  // Dates and decimals have no members worth reading, but can write themselves.
  if ('toJSON' in value && typeof value.toJSON === 'function') return copyValue(value.toJSON(), copies);
  const copy = {};
  copies.set(value, copy);
  return copyMembers(value, copy, copies);
}

function copyValue(value: unknown, copies: Copies): unknown {
  if (typeof value === 'string') return stripText(value);
  if (typeof value !== 'object' || value === null) return value;
  return copies.get(value) ?? copyObject(value, copies);
}

/**
 * A deep copy for logs and crash reports: without the tokens, keys, passwords and cookies that requests carry. An
 * error's code stays.
 */
export function stripCredentials(value: string): string;
export function stripCredentials(value: Record<string, unknown>): Record<string, unknown>;
export function stripCredentials(value: unknown): unknown;
export function stripCredentials(value: unknown): unknown {
  return copyValue(value, new Map());
}
