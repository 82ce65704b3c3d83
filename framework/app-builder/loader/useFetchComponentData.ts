import { createRetry } from '@framework/http/createRetry';
import { isTransient } from '@framework/http/isTransient';
import { useWait } from '@platform/layout/waits';
import { watchReconnection } from '@platform/network/reconnection';
import { isAxiosError } from 'axios';
import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import type { AppValues } from './AppValues';
import { DynamicContent, type PageRequest } from './DynamicContent';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { NoPage } from './PublishedScreenComponent';
import { findPageShop } from './pageShop';

type Outcome = { layoutBuilderObject: LayoutBuilderObject } | { error: string };

/** Whether a page may be there at a retry. */
const mayRetry = (error: unknown) => (isAxiosError(error) ? isTransient(error) : error instanceof NoPage);

/**
 * The outcome of loading a page, or nothing while the page loads. It is loaded once, whatever the block asks for later,
 * and again when another customer is there or other prices hold. After a failure it is retried with a backoff, and also
 * when the connection is back, unless the service is busy.
 */
export function useFetchComponentData(
  request: PageRequest,
  app: Omit<AppValues, 'dataSources'>,
): Outcome | undefined {
  const [outcome, setOutcome] = useState<Outcome>();
  useWait({ isLoading: !outcome });
  const open = useEffectEvent(() => new DynamicContent(request));
  const getAppValues = useEffectEvent(() => app);
  useEffect(() => {
    let newest: DynamicContent | undefined;
    let needsRetry = false;
    const load = async () => {
      retry.stop();
      needsRetry = false;
      const content = open();
      newest = content;
      // A transition draws the page bit by bit, since the screen around it may be moving.
      const end = (next: Outcome) => content === newest && startTransition(() => setOutcome(next));
      try {
        end({ layoutBuilderObject: await content.loadApp(getAppValues()) });
        retry.reset();
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error);
        end({ error: `The following error has occured ${message}` });
        if (mayRetry(error) && content === newest) {
          needsRetry = true;
          retry.schedule(error);
        }
        // The error is not caught anywhere, so that crash reports have it.
        throw new Error(message);
      }
    };
    const retry = createRetry(load);
    load();
    const shop = findPageShop();
    const ends = [
      shop?.onChange(load),
      watchReconnection(() => needsRetry && !retry.isServiceBusy() && load()),
    ];
    return () => {
      newest = undefined;
      retry.stop();
      for (const end of ends) end?.();
    };
  }, []);
  return outcome;
}
