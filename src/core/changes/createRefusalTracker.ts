import { NoResponseError } from './NoResponseError';

/**
 * For changes that a service refuses the second time: `sendAndVerify` then checks whether an earlier attempt has
 * succeeded. If that check times out, `preferRefusal` rejects with the refusal instead of `NoResponseError`.
 */
export function createRefusalTracker(isRefusal: (error: unknown) => boolean) {
  let refusal: unknown;
  return {
    mayHaveSucceeded(error: unknown): boolean {
      if (!isRefusal(error)) return false;
      refusal = error;
      return true;
    },
    preferRefusal: <T>(outcome: Promise<T>): Promise<T> =>
      outcome.catch((error) => {
        throw error instanceof NoResponseError && refusal ? refusal : error;
      }),
  };
}
