/**
 * The base class of a mixin. Mixins call one another's methods only through `this`, so that an outer mixin can override
 * a method for the inner ones, too.
 */
// biome-ignore lint/suspicious/noExplicitAny: the language mixes only into a constructor of any arguments; those of the class that is extended stay checked.
export type Constructor<T> = new (...args: any[]) => T;
