import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import type { AppValues } from './AppValues';
import { DynamicContent, type PageRequest } from './DynamicContent';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { findPageShop } from './pageShop';

type Outcome = { layoutBuilderObject: LayoutBuilderObject } | { error: string };

/**
 * What became of a page's load; nothing as long as it takes. It is loaded once, whatever is asked for later on, and again
 * when the shop is another one to the shopper.
 */
export function useFetchComponentData(
  request: PageRequest,
  app: Omit<AppValues, 'dataSources'>,
): Outcome | undefined {
  const [outcome, setOutcome] = useState<Outcome>();
  const open = useEffectEvent(() => new DynamicContent(request));
  const getAppValues = useEffectEvent(() => app);
  useEffect(() => {
    let newest: DynamicContent | undefined;
    const load = async () => {
      const content = open();
      newest = content;
      // Bit by bit: what is around the page may be moving.
      const end = (next: Outcome) => content === newest && startTransition(() => setOutcome(next));
      try {
        end({ layoutBuilderObject: await content.loadApp(getAppValues()) });
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error);
        end({ error: `The following error has occured ${message}` });
        // Nobody catches it, so that crash reports have it.
        throw new Error(message);
      }
    };
    load();
    return findPageShop()?.onChange(load);
  }, []);
  return outcome;
}
