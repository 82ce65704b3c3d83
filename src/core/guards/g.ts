import { isObject } from '@framework/guards/isObject';

/* Guards check the type of external values, such as a service's response, before they are used. */

export type Predicate<T> = (value: unknown, ...rest: unknown[]) => value is T;

interface Guard<T> {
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

function toGuard<T>(test: (value: unknown) => boolean): Guard<T> {
  const guard = (value: unknown): value is T => test(value);
  return Object.assign(guard, {
    maybe: () => toGuard<T | null | undefined>((value) => value == null || test(value)),
    optional: () => toGuard<T | undefined>((value) => value === undefined || test(value)),
    nullable: () => toGuard<T | null>((value) => value === null || test(value)),
  });
}

/** Creates guards, such as `g.object({ id: g.string(), name: g.string().maybe() })`. */
export const g = {
  unknown: () => toGuard<unknown>(() => true),
  nonNullable: () => toGuard<NonNullable<unknown>>((value) => value != null),
  boolean: () => toGuard<boolean>((value) => typeof value === 'boolean'),
  number: () => toGuard<number>((value) => typeof value === 'number'),
  string: () => toGuard<string>((value) => typeof value === 'string'),
  literal: <const T extends unknown[]>(...values: T) => toGuard<T[number]>((value) => values.includes(value)),
  enum: <E extends object>(enumeration: E) => {
    const values = new Set<unknown>(Object.values(enumeration));
    return toGuard<E[keyof E]>((value) => values.has(value));
  },
  array: <T = unknown>(item?: Predicate<T>) =>
    toGuard<T[]>((value) => Array.isArray(value) && (!item || value.every(item))),
  /** An object with any keys, whose values are all of one type. */
  record: <T>(item: Predicate<T>) =>
    toGuard<Record<string, T>>(
      (value) => isObject(value) && Object.values(value).every((each) => item(each)),
    ),
  /** An object with these properties. It may have others. */
  object: <M extends PropertyMap>(properties: M) => {
    const entries = Object.entries(properties);
    return toGuard<GuardedProperties<M>>(
      (value) => isObject(value) && entries.every(([name, test]) => test(value[name])),
    );
  },
};

export const isStringArray = g.array(g.string());
