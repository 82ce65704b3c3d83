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

export type Parameter<T = unknown> = readonly [name: string, type: Type<T>];

/** A pipe of the data query language, with the types that it accepts and its documentation for authors of pages. */
export type Pipe<I = unknown, P extends readonly unknown[] = readonly unknown[]> = {
  readonly name: string;
  readonly aliases?: readonly string[];
  readonly description: string;
  /** An expression with this pipe, and its result on 1 January 2024. */
  readonly example: readonly [expression: string, result: string];
  readonly input: Type<I>;
  readonly parameters?: readonly [...{ readonly [K in keyof P]: Parameter<P[K]> }];
  /** The name of the result's type. */
  readonly output: string;
  /** Whether the pipe runs only if the expression has failed before it. All others run only if it has not. */
  readonly isForFailures?: boolean;
  /** Returns the result, or throws an error if there is none. */
  run(input: I, ...args: P): unknown;
};

/** Defines a pipe. The compiler checks that its function accepts the types of its input and parameters. */
export const definePipe = <I, P extends readonly unknown[]>(pipe: Pipe<I, P>): Pipe => pipe;
