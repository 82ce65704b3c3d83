import { type InjectionToken, Injector } from './Injector';

export { InjectionToken, Injector } from './Injector';

type Tokens<D extends readonly unknown[]> = { readonly [K in keyof D]: InjectionToken<D[K]> };
type Class<T, D extends readonly unknown[] = never> = new (...dependencies: D) => T;

const dependencies = new WeakMap<Class<unknown>, readonly InjectionToken<unknown>[]>();

/** Returns the value that was provided last. */
export const Inject = <T>(token: InjectionToken<T>): T | undefined => Injector.getMany(token).at(-1);

/** Sets the tokens whose values are passed to the constructor of a class. */
export function makeInjectable<T, D extends readonly unknown[]>(target: Class<T, D>, ...tokens: Tokens<D>) {
  dependencies.set(target, tokens);
  return target;
}

/** The same as a class decorator. */
export const Injectable =
  <D extends readonly unknown[]>(...tokens: Tokens<D>) =>
  <T>(target: Class<T, D>) =>
    makeInjectable(target, ...tokens);

export const getDependencies = (target: Class<unknown>): readonly InjectionToken<unknown>[] =>
  dependencies.get(target) ?? [];

/** Creates one instance of each class, with the current values of its tokens. */
export class LocalInjectorCache {
  readonly #instances = new Map<Class<unknown>, unknown>();

  get<T>(target: Class<T>): T {
    if (!this.#instances.has(target)) {
      this.#instances.set(target, Reflect.construct(target, getDependencies(target).map(Inject)));
    }
    return this.#instances.get(target) as T;
  }
}

/** The instances shared by the whole app. */
export const GlobalInjectorCache = new LocalInjectorCache();
