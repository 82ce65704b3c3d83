import { isOk } from '@framework/results/results';
import type { DataSourceResult } from './failures';

/**
 * Builds the integration's functions from steps: the arguments are mapped to variables, one operation is sent with
 * them, and its response is mapped to a record. Type parameters: `A` arguments, `V` variables, `R` raw response, `T`
 * record.
 */
type DataSourceFn<A, T> = (args: A) => Promise<T>;

type InputMapper<A, V> = (args: A) => Promise<DataSourceResult<V>>;
type OutputMapper<A, R, T> = (response: R, args: A) => Promise<DataSourceResult<T>>;

type Operation<V, R> = { send: (variables: V) => Promise<R> };
type OperationWithInput<A, V, R> = Operation<V, R> & { mapInputFn: InputMapper<A, V> };

export type Chain<A, V, R, T> = OperationWithInput<A, V, R> & {
  mapOutputFn: OutputMapper<A, R, T>;
};

/** Replaces a built-in step with the app's own. */
export type OperationOverride<A, R, T> = { mapOutputFn?: OutputMapper<A, R, T> };

/** The override type for a function that creates a chain. */
export type OverrideOf<B extends (...args: never[]) => unknown> =
  ReturnType<B> extends Chain<infer A, infer _V, infer R, infer T> ? OperationOverride<A, R, T> : never;

export const dataSourceFnBuilder = <V, R>(send: (variables: V) => Promise<R>): Operation<V, R> => ({ send });

export const withMapInput =
  <V, A = void>(mapInputFn: InputMapper<A, V>) =>
  <R>(operation: Operation<V, R>): OperationWithInput<A, V, R> => ({ ...operation, mapInputFn });

export const withMapOutput =
  <R, T, B = unknown>(mapOutputFn: OutputMapper<B, R, T>) =>
  <A extends B, V>(operation: OperationWithInput<A, V, R>): Chain<A, V, R, T> => ({
    ...operation,
    mapOutputFn,
  });

function unwrap<T>(result: DataSourceResult<T>): T {
  if (isOk(result)) return result.ok;
  throw result.failure;
}

/**
 * Turns the steps, and the app's override if there is one, into a function that resolves to the record. If a mapper
 * returns a failure, the function rejects with it, though it isn't an `Error`.
 */
export const buildConfigureDataSourceFn =
  <A, V, R, T>(chain: Chain<A, V, R, T>) =>
  (override?: OperationOverride<A, R, T>): DataSourceFn<A, T> => {
    const mapOutputFn = override?.mapOutputFn ?? chain.mapOutputFn;
    return async (args) => {
      const response = await chain.send(unwrap(await chain.mapInputFn(args)));
      return unwrap(await mapOutputFn(response, args));
    };
  };
