/** Makes an enumeration whose values equal their names. */
export const named = <const N extends string>(...names: N[]): { readonly [K in N]: K } =>
  Object.fromEntries(names.map((name) => [name, name] as string[]));

export type ValueOf<E> = E[keyof E];
