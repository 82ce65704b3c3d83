import { NoResponse } from './NoResponse';

/**
 * For a change that is refused if it was made before: after a refusal, `confirmChange` checks whether an earlier
 * attempt has made it. If there is no response in time, `explain` rejects with the refusal, whose reason helps the
 * shopper, instead of `NoResponse`.
 */
export function keepRefusal(isRefusal: (error: unknown) => boolean) {
  let refusal: unknown;
  return {
    mayBeMade(error: unknown): boolean {
      if (!isRefusal(error)) return false;
      refusal = error;
      return true;
    },
    explain: <T>(outcome: Promise<T>): Promise<T> =>
      outcome.catch((error) => {
        throw error instanceof NoResponse && refusal ? refusal : error;
      }),
  };
}
