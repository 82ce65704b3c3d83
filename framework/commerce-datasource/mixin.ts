/**
 * A class that a mixin extends. Mixins reach one another's methods only through `this`, so that a layer put on
 * outside changes what the inner ones do.
 */
// biome-ignore lint/suspicious/noExplicitAny: the language mixes only into a constructor of any arguments; those of the class that is extended stay checked.
export type Constructor<T> = new (...args: any[]) => T;
