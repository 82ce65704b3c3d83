import { isObject } from '@framework/guards/isObject';
import type { Updater } from './reducers';

type Field<T, K> = T extends object ? (K extends keyof T ? T[K] : never) : never;

type At<T, Path extends readonly unknown[]> = Path extends readonly [infer K, ...infer Rest]
  ? At<Field<T, K>, Rest>
  : Exclude<T, undefined>;

/** Reads and writes the value at a path of a state. */
export type Lens<S, A> = {
  readonly path: readonly string[];
  /** Returns the value, or `undefined` if something on the path is missing. */
  get(state: S): A | undefined;
  /** Sets the value, unless something on the path is missing. */
  set(value: A): Updater<S>;
  extendWithPath<const Path extends readonly string[]>(...path: Path): Lens<S, At<A, Path>>;
  withInnerLens<B>(inner: Lens<A, B>): Lens<S, B>;
  withOuterLens<R>(outer: Lens<R, S>): Lens<R, A>;
};

const readField = (container: unknown, key: string): unknown =>
  isObject(container) && Object.hasOwn(container, key) ? container[key] : undefined;

function write(container: unknown, [key, ...rest]: readonly string[], value: unknown): unknown {
  if (key === undefined) return value;
  if (!isObject(container)) return container;
  const before = readField(container, key);
  const after = write(before, rest, value);
  if (after === before) return container;
  return { ...container, [key]: after };
}

/** Creates the lens for a path. The casts are safe, since the types were checked when the path was created. */
const lensAt = <S, A>(path: readonly string[]): Lens<S, A> => ({
  path,
  get: (state) => path.reduce<unknown>(readField, state) as A | undefined,
  set: (value) => (state) => write(state, path, value) as S,
  extendWithPath: (...further) => lensAt([...path, ...further]),
  withInnerLens: (inner) => lensAt([...path, ...inner.path]),
  withOuterLens: (outer) => lensAt([...outer.path, ...path]),
});

/** Creates the lens for a whole state. `extendWithPath` creates the lenses for its fields. */
export const createLens = <S>(): Lens<S, S> => lensAt([]);

/** Updates the value of a lens, if there is one. */
export const withLens =
  <S, A>(lens: Lens<S, A>) =>
  (update: Updater<A>): Updater<S> =>
  (state) => {
    const before = lens.get(state);
    return before === undefined ? state : lens.set(update(before))(state);
  };
