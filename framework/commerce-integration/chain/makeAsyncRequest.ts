import { fail, ok } from '@framework/results/results';
import type { DataSourceResult, IntegrationFailure } from './failures';

const mapUncaughtException = (error: unknown): IntegrationFailure => ({
  errors: [{ message: error instanceof Error ? error.message : String(error) }],
});

/** Wraps a secondary request of an operation. Returns errors as failures instead of throwing them. */
export const makeAsyncRequest =
  <V, R>(send: (variables: V) => Promise<R>) =>
  async (variables: V): Promise<DataSourceResult<R>> => {
    try {
      return ok(await send(variables));
    } catch (error) {
      return fail(mapUncaughtException(error));
    }
  };
