import { isSecretName, stripText } from './secretTexts';

type Copying = {
  /** The copies made so far, so that what refers to itself does so in the copy too. */
  copies: Map<object, unknown>;
  /** Names whose values stay out of the copy. */
  isLeftOut: (name: string) => boolean;
};

function copyMembers<T extends object>(value: object, copy: T, copying: Copying): T {
  const { isLeftOut } = copying;
  // An attribute of a cart line tells its name in one member and its value in another.
  const isAttributeLeftOut = 'key' in value && typeof value.key === 'string' && isLeftOut(value.key);
  Object.keys(value).forEach((name) => {
    if (isLeftOut(name) || (isAttributeLeftOut && name === 'value')) return;
    Reflect.set(copy, name, copyValue(Reflect.get(value, name), copying));
  });
  return copy;
}

function copyError(error: Error, copying: Copying): Error {
  const copy = new Error(stripText(error.message));
  copying.copies.set(error, copy);
  copy.name = error.name;
  copy.stack = error.stack && stripText(error.stack);
  if (error.cause !== undefined) copy.cause = copyValue(error.cause, copying);
  return copyMembers(error, copy, copying);
}

function copyList(list: unknown[], copying: Copying): unknown[] {
  const copy: unknown[] = [];
  copying.copies.set(list, copy);
  list.forEach((item) => {
    copy.push(copyValue(item, copying));
  });
  return copy;
}

function copyObject(value: object, copying: Copying): unknown {
  if (Array.isArray(value)) return copyList(value, copying);
  if (value instanceof Error) return copyError(value, copying);
  if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
  // Dates and decimals have no members worth reading, but can write themselves.
  if ('toJSON' in value && typeof value.toJSON === 'function') return copyValue(value.toJSON(), copying);
  const copy = {};
  copying.copies.set(value, copy);
  return copyMembers(value, copy, copying);
}

function copyValue(value: unknown, copying: Copying): unknown {
  if (typeof value === 'string') return stripText(value);
  if (typeof value !== 'object' || value === null) return value;
  return copying.copies.get(value) ?? copyObject(value, copying);
}

/**
 * A deep copy for logs and crash reports: without the tokens, keys, passwords and cookies that requests carry. An
 * error's code stays.
 */
export function stripCredentials(value: string): string;
export function stripCredentials(value: Record<string, unknown>): Record<string, unknown>;
export function stripCredentials(value: unknown): unknown;
export function stripCredentials(value: unknown): unknown {
  return copyValue(value, { copies: new Map(), isLeftOut: isSecretName });
}

/** Who somebody is, where they live, and how to reach them. */
const PERSONAL =
  /email(?:address)?$|^(?:first|second|last|full|display|user)name$|^phone|^birthdate$|^address[12]$|^company$/i;

const isPrivate = (name: string): boolean => isSecretName(name) || PERSONAL.test(name);

/** The same for crash reports: these tell of the fault, so the copy has no personal data either. */
export function copyForReport(value: Record<string, unknown>): Record<string, unknown>;
export function copyForReport(value: unknown): unknown;
export function copyForReport(value: unknown): unknown {
  return copyValue(value, { copies: new Map(), isLeftOut: isPrivate });
}
