import { useEffect, useState } from 'react';
import { useOnReconnect } from './useOnReconnect';

/** Runs a call, and passes on its response or error, unless the returned function is called first. */
export function settle<R>(
  call: () => R | Promise<R>,
  onSuccess: (response: R) => void,
  onFailure: (failure: unknown) => void,
): () => void {
  let isCanceled = false;
  // The async function turns a synchronous error into a rejection.
  const run = async () => call();
  run().then(
    (response) => isCanceled || onSuccess(response),
    (failure) => isCanceled || onFailure(failure),
  );
  return () => {
    isCanceled = true;
  };
}

type SendRequest<T> = () => T | Promise<T>;

type Fetched<T> =
  | { readonly status: 'loading' }
  | { readonly status: 'success'; readonly data: T }
  | { readonly status: 'failure'; readonly failure: unknown; readonly isRetrying: boolean };

/** Returns the outcome of a request. Each new request is sent, and the response to an older one is ignored. */
export function useFetched<T>(request: SendRequest<T> | undefined): Fetched<T> {
  const [last, setLast] = useState<{ outcome: Fetched<T>; request?: SendRequest<T> }>();
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt sends the request again.
  useEffect(() => {
    if (!request) return;
    return settle(
      request,
      (data) => setLast({ outcome: { status: 'success', data }, request }),
      (failure) => {
        console.error('A zone of a page could not fetch its data:', failure);
        setLast({ outcome: { status: 'failure', failure, isRetrying: false }, request });
      },
    );
  }, [attempt, request]);

  const outcome = last?.request === request ? last?.outcome : undefined;
  useOnReconnect(() => {
    // A pending attempt continues.
    if (outcome?.status !== 'failure' || outcome.isRetrying) return;
    setLast({ outcome: { ...outcome, isRetrying: true }, request });
    setAttempt(attempt + 1);
  });
  return outcome ?? { status: 'loading' };
}
