/**
 * A class that a mixin extends. Mixins call one another's methods only through `this`, so an outer mixin can replace a
 * method for the inner ones too.
 */
// biome-ignore lint/suspicious/noExplicitAny: the language mixes only into a constructor of any arguments; those of the class that is extended stay checked.
export type Constructor<T> = new (...args: any[]) => T;
