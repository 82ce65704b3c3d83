import { type Guard, g, type Predicate } from './g';

/* Short forms of the guards in `g.ts`, and a guard for records that only checks some properties. */

export const stringGuard = g.string();
export const numberGuard = g.number();
export const promiseGuard = g.promise;
export const isStringArray = g.array(g.string());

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
