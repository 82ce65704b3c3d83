import { isObject } from '@framework/guards/isObject';
import { outputToString } from './outputToString';

/** A type that can be checked at run time. Authors of pages see its text form. */
export type TypeDescriptor<T = unknown> = {
  guard(value: unknown): value is T;
  /** Returns the value, or throws an error that describes what is wrong with it. */
  check(value: unknown): T;
  toString(): string;
};

export const describeType = <T>(text: string, guard: (value: unknown) => value is T): TypeDescriptor<T> => ({
  guard,
  check(value) {
    if (guard(value)) return value;
    throw new TypeError(`expected ${text}, got ${outputToString(value)}`);
  },
  toString: () => text,
});

export const number = describeType('number', (value) => typeof value === 'number');
export const string = describeType('string', (value) => typeof value === 'string');
export const unknown = describeType('unknown', (value): value is unknown => true);
export const undefinedType = describeType('undefined', (value) => value === undefined);

export const array = <T>(of: TypeDescriptor<T>) =>
  describeType(`${of}[]`, (value): value is T[] => Array.isArray(value) && value.every(of.guard));

export const dictionary = <T>(of: TypeDescriptor<T>) =>
  describeType(
    `Record<string, ${of}>`,
    (value): value is Record<string, T> => isObject(value) && Object.values(value).every(of.guard),
  );

export function record<T extends object>(fields: { readonly [K in keyof T]: TypeDescriptor<T[K]> }) {
  const entries = Object.entries<TypeDescriptor>(fields);
  const text = entries.map(([name, type]) => `${name}: ${type}`).join(', ');
  return describeType(
    `{ ${text} }`,
    (value): value is T => isObject(value) && entries.every(([name, type]) => type.guard(value[name])),
  );
}

export const instanceOf = <T>(Class: abstract new (...args: never[]) => T) =>
  describeType(Class.name, (value): value is T => value instanceof Class);

/** Restricts a type to the values that pass a further test. */
export const constrained = <T>(of: TypeDescriptor<T>, isAllowed: (value: T) => boolean) =>
  describeType(`${of}`, (value): value is T => of.guard(value) && isAllowed(value));
