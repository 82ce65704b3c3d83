import type { DataSourceResult, IntegrationFailure } from '@framework/commerce-integration/chain/failures';
import { fail, ok } from '@framework/results/results';

const mapUncaughtException = (error: unknown): IntegrationFailure => ({
  errors: [{ message: error instanceof Error ? error.message : String(error) }],
});

/** Wraps an additional request of an operation, such as for a new cart. Returns errors as failures without throwing. */
export const makeAsyncRequest =
  <V, R>(send: (variables: V) => Promise<R>) =>
  async (variables: V): Promise<DataSourceResult<R>> => {
    try {
      return ok(await send(variables));
    } catch (error) {
      return fail(mapUncaughtException(error));
    }
  };
