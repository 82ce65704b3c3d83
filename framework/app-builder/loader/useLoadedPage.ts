import { isTransient } from '@framework/http/isTransient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useReportLoading } from '@platform/layout/loadingContext';
import { isAxiosError } from 'axios';
import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { loadPage, type PageRequest } from './loadPage';
import type { PageNode } from './PageNode';
import { InvalidPageError } from './readPage';
import { findShopForPages } from './shopForPages';

type Outcome = { page: PageNode } | { error: string };

/** Returns whether a retry may succeed. */
const canRetry = (error: unknown) =>
  isAxiosError(error) ? isTransient(error) : error instanceof InvalidPageError;

/**
 * Returns the outcome of loading a page, or undefined while it loads. The page is loaded once, even if `request`
 * changes, and again when the customer or the prices change. After a failure, it is retried with a backoff, and also
 * when the shopper returns, unless the service is busy.
 */
export function useLoadedPage(request: PageRequest): Outcome | undefined {
  const [outcome, setOutcome] = useState<Outcome>();
  useReportLoading({ isLoading: !outcome });
  const newest = useRef<symbol>(undefined);
  const { loadNow } = useLoadWithRetry(async () => {
    const attempt = Symbol();
    newest.current = attempt;
    // A transition keeps the screen responsive while the page renders, since it may be animating.
    const settle = (next: Outcome) => attempt === newest.current && startTransition(() => setOutcome(next));
    try {
      settle({ page: await loadPage(request) });
      return 'done';
    } catch (failure) {
      const message = failure instanceof Error ? failure.message : String(failure);
      settle({ error: `The following error has occured ${message}` });
      // Deliberately unhandled, so that crash reports include it.
      void Promise.reject(new Error(message));
      return canRetry(failure) ? { failure } : 'done';
    }
  });
  const load = useEffectEvent(() => void loadNow());
  useEffect(() => {
    load();
    return findShopForPages()?.onInvalidate(() => load());
  }, []);
  return outcome;
}
