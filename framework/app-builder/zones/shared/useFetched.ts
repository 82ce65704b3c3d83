import { settle } from '@framework/app-builder/async/settle';
import { isOk } from '@framework/results/results';
import { useEffect, useState } from 'react';
import { useOnReconnect } from './useOnReconnect';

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
    return settle(request, (result) => {
      if (isOk(result)) return setLast({ outcome: { status: 'success', data: result.ok }, request });
      const { failure } = result;
      console.error('A zone of a page could not fetch its data:', failure);
      setLast({ outcome: { status: 'failure', failure, isRetrying: false }, request });
    });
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
