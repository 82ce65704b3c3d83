import { fail, ok } from '@framework/results/results';
import type { DataSourceResult, IntegrationFailure } from './failures';

const mapUncaughtException = (raised: unknown): IntegrationFailure => ({
  errors: [{ message: raised instanceof Error ? raised.message : String(raised) }],
});

/** For the secondary requests of an operation: returns errors as failures instead of throwing them. */
export const makeAsyncRequest =
  <V, R>(send: (variables: V) => Promise<R>) =>
  async (variables: V): Promise<DataSourceResult<R>> => {
    try {
      return ok(await send(variables));
    } catch (error) {
      return fail(mapUncaughtException(error));
    }
  };
