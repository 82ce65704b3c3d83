/** The outcome of a step: its value or its failure. */
export type Result<T, F = unknown> = { ok: T } | { failure: F };

export const ok = <T>(value: T): Result<T, never> => ({ ok: value });

export const fail = <F>(failure: F): Result<never, F> => ({ failure });

export const isOk = <T, F>(result: Result<T, F>): result is { ok: T } => 'ok' in result;

export const flatMap =
  <A, B, F>(step: (value: A) => Result<B, F>) =>
  <E>(result: Result<A, E>): Result<B, E | F> =>
    isOk(result) ? step(result.ok) : result;

export const mapOk =
  <A, B>(change: (value: A) => B) =>
  <F>(result: Result<A, F>): Result<B, F> =>
    isOk(result) ? ok(change(result.ok)) : result;

type Step<A, B> = (value: A) => B;

/** Passes a value through the steps, from left to right. */
export function pipe<A, B>(value: A, b: Step<A, B>): B;
export function pipe<A, B, C>(value: A, b: Step<A, B>, c: Step<B, C>): C;
export function pipe<A, B, C, D>(value: A, b: Step<A, B>, c: Step<B, C>, d: Step<C, D>): D;
export function pipe<A, B, C, D, E>(value: A, b: Step<A, B>, c: Step<B, C>, d: Step<C, D>, e: Step<D, E>): E;
export function pipe(value: unknown, ...steps: Step<unknown, unknown>[]): unknown {
  return steps.reduce((current, step) => step(current), value);
}
