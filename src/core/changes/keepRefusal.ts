import { NoAnswer } from './NoAnswer';

/**
 * For a change that is refused the second time: a refusal may mean that an earlier try has made it, which the service is
 * then asked. If it doesn't say in time, `tell` fails with the refusal, whose reason the shopper can use.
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
        throw error instanceof NoAnswer && refusal ? refusal : error;
      }),
  };
}
