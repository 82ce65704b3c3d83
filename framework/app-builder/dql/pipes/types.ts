import { outputToString } from './outputToString';

/** A type that a pipe accepts. */
export type Type<T = unknown> = {
  /** The name that authors of pages see. */
  readonly name: string;
  /** Whether an argument of this type can be omitted. */
  readonly isOptional?: boolean;
  /** Returns the value, or throws an error that starts with `label` if the value has another type. */
  read(value: unknown, label: string): T;
};

export const defineType = <T>(name: string, isOfType: (value: unknown) => value is T): Type<T> => ({
  name,
  read(value, label) {
    if (isOfType(value)) return value;
    throw new TypeError(`${label}: expected ${name}, got ${outputToString(value)}`);
  },
});

export const string = defineType('string', (value) => typeof value === 'string');
export const number = defineType('number', (value) => typeof value === 'number');
export const date = defineType('Date', (value) => value instanceof Date);
export const regExp = defineType('RegExp', (value) => value instanceof RegExp);
export const unknown: Type = { name: 'unknown', isOptional: true, read: (value) => value };
/** Accepts any value, and converts it to a string. */
export const anyAsString: Type<string> = { name: 'unknown', read: (value) => outputToString(value) };

/** Accepts values of two types. */
export const either = <A, B>(first: Type<A>, second: Type<B>): Type<A | B> => ({
  name: `${first.name} | ${second.name}`,
  read(value, label) {
    try {
      return first.read(value, label);
    } catch {
      return second.read(value, label);
    }
  },
});

const undefinedType = defineType('undefined', (value) => value === undefined);

export const optional = <T>(type: Type<T>): Type<T | undefined> => ({
  ...either(type, undefinedType),
  isOptional: true,
});
