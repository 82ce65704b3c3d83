import { NoResponse } from './NoResponse';

/**
 * For a change that is refused if it was made before: after a refusal, `confirmChange` asks the service whether an
 * earlier try has made it. If there is no response in time, `explain` fails with the refusal, whose reason the shopper
 * can use, and not with `NoResponse`.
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
