import { isObject } from '@framework/guards/isObject';
import { validate } from '@/core/guards/validate';

/* The app's guards (`src/core/guards/g.ts`) with further kinds, options and short forms. */

export type Predicate<T> = (value: unknown, ...rest: unknown[]) => value is T;

export interface Guard<T> {
  (value: unknown): value is T;
  /** Also accepts null and missing values. */
  maybe(): Guard<T | null | undefined>;
  /** Also accepts missing values. */
  optional(): Guard<T | undefined>;
  /** Also accepts null. */
  nullable(): Guard<T | null>;
}

export type Guarded<G> = G extends Predicate<infer T> ? T : unknown;

// biome-ignore lint/suspicious/noExplicitAny: a guard of any type fits; `Guarded` infers its type.
type PropertyMap = Record<string, Predicate<any>>;

type OptionalKeys<M extends PropertyMap> = {
  [K in keyof M]: undefined extends Guarded<M[K]> ? K : never;
}[keyof M];

type GuardedProperties<M extends PropertyMap> = {
  [K in Exclude<keyof M, OptionalKeys<M>>]: Guarded<M[K]>;
} & { [K in OptionalKeys<M>]?: Guarded<M[K]> };

type StrictOption = { strict?: unknown };
type UnknownFunction = (...args: never[]) => unknown;

function toGuard<T>(test: (value: unknown) => boolean): Guard<T> {
  const guard = (value: unknown): value is T => test(value);
  return Object.assign(guard, {
    maybe: () => toGuard<T | null | undefined>((value) => value == null || test(value)),
    optional: () => toGuard<T | undefined>((value) => value === undefined || test(value)),
    nullable: () => toGuard<T | null>((value) => value === null || test(value)),
  });
}

function isPlainObject(value: object): boolean {
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype;
}

/** Distinguishes options from a property map, by their only key. */
function isStrictOption(value: object): value is StrictOption {
  const keys = Object.keys(value);
  return keys.length === 1 && keys[0] === 'strict';
}

function hasProperties(map: PropertyMap): (value: unknown) => boolean {
  const entries = Object.entries(map);
  return (value) => {
    if ((typeof value !== 'object' && typeof value !== 'function') || value === null) return false;
    if (Array.isArray(value)) return false;
    return entries.every(([key, test]) =>
      key in value ? !test || test(Reflect.get(value, key)) : Boolean(test?.(undefined)),
    );
  };
}

const acceptAll = () => true;

const object = (first?: PropertyMap | StrictOption, second?: StrictOption): Guard<never> => {
  const isOptions = first !== undefined && isStrictOption(first);
  const isStrict = (isOptions ? first : second)?.strict === true;
  const matches = first && !isOptions ? hasProperties(first) : acceptAll;
  return toGuard((value) => isObject(value) && (!isStrict || isPlainObject(value)) && matches(value));
};

const isFunction = (value: unknown) => typeof value === 'function';

/** A factory for each kind of guard; `N` is the type of missing values that the guards also accept. */
interface Factories<N> {
  any(): Guard<unknown>;
  unknown(): Guard<unknown>;
  array<T = unknown>(item?: Predicate<T>): Guard<T[] | N>;
  boolean(): Guard<boolean | N>;
  date(options?: StrictOption): Guard<Date | N>;
  enum<E extends object>(enumeration: E, options?: StrictOption): Guard<E[keyof E] | N>;
  function(map?: PropertyMap): Guard<UnknownFunction | N>;
  key(): Guard<PropertyKey | N>;
  literal<const T extends unknown[]>(...values: T): Guard<T[number] | N>;
  nonNullable(): Guard<NonNullable<unknown> | N>;
  number(options?: StrictOption): Guard<number | N>;
  object(): Guard<object | N>;
  object(options: { strict: boolean }): Guard<Record<string, unknown> | N>;
  object<M extends PropertyMap>(map: M, options?: StrictOption): Guard<GuardedProperties<M> | N>;
  promise(): Guard<Promise<unknown> | N>;
  properties<M extends PropertyMap>(map: M): Guard<GuardedProperties<M> | N>;
  record<T>(member: Predicate<T>): Guard<Record<string, T> | N>;
  string(): Guard<string | N>;
  symbol(): Guard<symbol | N>;
  tuple<T extends unknown[]>(...items: { [I in keyof T]: Predicate<T[I]> }): Guard<T | N>;
}

const factories: Factories<never> = {
  any: () => toGuard(() => true),
  unknown: () => toGuard(() => true),
  array: (item) => toGuard((value) => Array.isArray(value) && (!item || value.every(item))),
  boolean: () => toGuard((value) => typeof value === 'boolean'),
  date: (options) =>
    toGuard((value) => value instanceof Date && (options?.strict !== true || !Number.isNaN(value.getTime()))),
  enum: (enumeration, options) => {
    // A numeric enumeration also maps each number back to its name; strict mode ignores those entries.
    const members = Object.entries(enumeration).filter(
      ([key]) => options?.strict !== true || Number.isNaN(Number(key)),
    );
    const values = new Set<unknown>(members.map(([, value]) => value));
    return toGuard((value) => values.has(value));
  },
  function: (map) => {
    const matches = map ? hasProperties(map) : acceptAll;
    return toGuard((value) => isFunction(value) && matches(value));
  },
  key: () => toGuard((value) => ['string', 'number', 'symbol'].includes(typeof value)),
  literal: (...values) => toGuard((value) => values.includes(value)),
  nonNullable: () => toGuard((value) => value != null),
  number: (options) =>
    toGuard((value) => typeof value === 'number' && (options?.strict !== true || Number.isFinite(value))),
  object,
  promise: () =>
    toGuard(
      (value) =>
        isObject(value) && ['then', 'catch', 'finally'].every((name) => isFunction(Reflect.get(value, name))),
    ),
  properties: (map) => toGuard(hasProperties(map)),
  record: (member) =>
    toGuard((value) => isObject(value) && Object.values(value).every((item) => member(item))),
  string: () => toGuard((value) => typeof value === 'string'),
  symbol: () => toGuard((value) => typeof value === 'symbol'),
  tuple: (...items) =>
    toGuard(
      (value) =>
        Array.isArray(value) &&
        value.length === items.length &&
        items.every((item, index) => item(value[index])),
    ),
};

type Missing = { maybe: null | undefined; optional: undefined; nullable: null };

/** Creates the same factories, but their guards also accept the missing values that the mode allows. */
function createMode<M extends keyof Missing>(mode: M): Factories<Missing[M]> {
  const wrapped = Object.entries(factories).map(([name, factory]) => [
    name,
    (...args: unknown[]) => {
      const guard: Guard<unknown> = Reflect.apply(factory, undefined, args);
      return guard[mode]();
    },
  ]);
  return Object.fromEntries(wrapped);
}

const modes = {
  maybe: createMode('maybe'),
  optional: createMode('optional'),
  nullable: createMode('nullable'),
};

function maybe(): Factories<null | undefined>;
function maybe<T>(test: Predicate<T>): Guard<T | null | undefined>;
function maybe(test?: Predicate<unknown>) {
  return test ? toGuard(test).maybe() : modes.maybe;
}

function optional(): Factories<undefined>;
function optional<T>(test: Predicate<T>): Guard<T | undefined>;
function optional(test?: Predicate<unknown>) {
  return test ? toGuard(test).optional() : modes.optional;
}

function nullable(): Factories<null>;
function nullable<T>(test: Predicate<T>): Guard<T | null>;
function nullable(test?: Predicate<unknown>) {
  return test ? toGuard(test).nullable() : modes.nullable;
}

export const g = { ...factories, maybe, optional, nullable, validate };

export { validate as validateData } from '@/core/guards/validate';

export const stringGuard = g.string();
export const numberGuard = g.number();
export const functionGuard = g.function();
export const nonNullableGuard = g.nonNullable;
export const promiseGuard = g.promise;
export const arrayGuard = <T>(item: Predicate<T>): Guard<T[]> => g.array(item);
export const enumGuard = <E extends object>(enumeration: E): Guard<E[keyof E]> => g.enum(enumeration);

type MemberSpec = string | readonly [string, Predicate<unknown>];

type SpecName<S> = S extends string ? S : S extends readonly [infer N extends string, unknown] ? N : never;
type SpecValue<S, N> = S extends readonly [N, Predicate<infer T>] ? T : unknown;
type Specified<S extends readonly MemberSpec[]> = {
  [N in SpecName<S[number]>]: SpecValue<Extract<S[number], N | readonly [N, unknown]>, N>;
};

/**
 * Creates a guard for a record. Each spec is the name of a property that must exist, or a name with the guard for its
 * value, which also decides whether the property may be missing.
 */
export function objectGuard<const S extends readonly MemberSpec[]>(...specs: S): Predicate<Specified<S>> {
  return (value): value is Specified<S> => {
    if (typeof value !== 'object' || value === null) return false;
    return specs.every((spec) => {
      const [name, test] = typeof spec === 'string' ? [spec] : spec;
      return test ? test(Reflect.get(value, name)) : name in value;
    });
  };
}
