/**
 * The constructor of a mixin's base class. Mixins call one another's methods only through `this`, so that an outer
 * mixin can override a method for the inner ones, too.
 */
// biome-ignore lint/suspicious/noExplicitAny: TypeScript requires `any[]` for the constructors of mixins.
export type Constructor<T> = new (...args: any[]) => T;
