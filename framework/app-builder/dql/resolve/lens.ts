import { fail, flatMap, ok, type Result } from '@framework/results/results';

/** A path from a value to something inside it. */
type PathLens = { get(value: unknown): Result<unknown, string> };

/** Creates the path to the value itself. */
export const id = (): PathLens => ({ get: ok });

/** Reads a member of a record, or an element of a list by its index. A member that is `undefined` counts as found. */
export const readMember = (container: unknown, name: string): Result<unknown, string> =>
  typeof container === 'object' && container !== null && Object.hasOwn(container, name)
    ? ok(Reflect.get(container, name))
    : fail(`Not found: ${name}`);

export const fromPath = (name: string): PathLens => ({ get: (value) => readMember(value, name) });

export const composeLens =
  (next: PathLens) =>
  (previous: PathLens): PathLens => ({ get: (value) => flatMap(next.get)(previous.get(value)) });
