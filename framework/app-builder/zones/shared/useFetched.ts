import { settle } from '@framework/app-builder/async/settle';
import { isOk, type Result } from '@framework/results/results';
import { useEffect, useState } from 'react';
import { useOnReconnect } from './useOnReconnect';

type SendRequest<T> = () => T | Promise<T>;

type Fetched<T> =
  | { readonly status: 'loading' }
  | { readonly status: 'success'; readonly data: T }
  | { readonly status: 'failure'; readonly failure: unknown; readonly isRetrying: boolean };

/** Returns the outcome of a request. Each new request is sent, and the response to an older one is ignored. */
export function useFetched<T>(request: SendRequest<T> | undefined): Fetched<T> {
  const [last, setLast] = useState<{ attempt: number; request: SendRequest<T>; result: Result<T> }>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (!request) return;
    const subscription = settle(request).subscribe((result) => {
      if (!isOk(result)) console.error('A zone of a page could not fetch its data:', result.failure);
      setLast({ attempt, request, result });
    });
    return () => subscription.unsubscribe();
  }, [attempt, request]);
  useOnReconnect(() => {
    // A pending attempt continues.
    if (last && last.request === request && last.attempt === attempt && !isOk(last.result)) {
      setAttempt(attempt + 1);
    }
  });

  if (!last || last.request !== request) return { status: 'loading' };
  return isOk(last.result)
    ? { status: 'success', data: last.result.ok }
    : { status: 'failure', failure: last.result.failure, isRetrying: last.attempt !== attempt };
}
