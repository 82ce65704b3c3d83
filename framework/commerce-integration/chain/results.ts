import type { IntegrationFailure } from './failures';

/** What one step of an operation hands to the next: its value, or why there is none. */
export type DataSourceResult<T> = { ok: T } | { failure: IntegrationFailure };

export const ok = <T>(value: T): DataSourceResult<T> => ({ ok: value });

export const fail = (failure: IntegrationFailure): DataSourceResult<never> => ({ failure });

export const isOk = <T>(result: DataSourceResult<T>): result is { ok: T } => 'ok' in result;

export const flatMap =
  <A, B>(step: (value: A) => DataSourceResult<B>) =>
  (result: DataSourceResult<A>): DataSourceResult<B> =>
    isOk(result) ? step(result.ok) : result;

export const mapOk = <A, B>(change: (value: A) => B) => flatMap((value: A) => ok(change(value)));

/** As `flatMap`, for steps that take time. */
export const flatMapAsync =
  <A, B>(step: (value: A) => Promise<DataSourceResult<B>>) =>
  async (result: DataSourceResult<A> | Promise<DataSourceResult<A>>): Promise<DataSourceResult<B>> => {
    const settled = await result;
    return isOk(settled) ? step(settled.ok) : settled;
  };

type Step<A, B> = (value: A) => B;

/** Hands a value through the steps, from left to right. */
export function pipe<A, B>(value: A, b: Step<A, B>): B;
export function pipe<A, B, C>(value: A, b: Step<A, B>, c: Step<B, C>): C;
export function pipe<A, B, C, D>(value: A, b: Step<A, B>, c: Step<B, C>, d: Step<C, D>): D;
export function pipe<A, B, C, D, E>(value: A, b: Step<A, B>, c: Step<B, C>, d: Step<C, D>, e: Step<D, E>): E;
export function pipe(value: unknown, ...steps: Step<unknown, unknown>[]): unknown {
  return steps.reduce((handed, step) => step(handed), value);
}
