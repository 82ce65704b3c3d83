/** Creates an enumeration whose values equal their names. */
export function createEnum<const N extends string>(...names: N[]): { readonly [K in N]: K } {
  const entries = names.map((name) => [name, name]);
  return Object.fromEntries(entries);
}

export type ValueOf<E> = E[keyof E];
