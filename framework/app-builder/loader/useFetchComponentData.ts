import { useEffect, useState } from 'react';
import type { Implementation } from '../integrations/kit/domainActions';
import { DynamicContent, type PageRequest } from './DynamicContent';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { findPageShop } from './pageShop';

type Outcome = { layoutBuilderObject: LayoutBuilderObject; shop?: Implementation } | { error: string };

/**
 * What became of a page's load; nothing as long as it takes. It is loaded once, whatever is asked for later on, and again
 * when the shop is another one to the shopper.
 */
export function useFetchComponentData(request: PageRequest): Outcome | undefined {
  const [first] = useState(request);
  const [outcome, setOutcome] = useState<Outcome>();
  useEffect(() => {
    const pageShop = findPageShop();
    const loadShop = async () => pageShop?.load();
    let newest = 0;
    const load = async () => {
      newest += 1;
      const own = newest;
      const end = (next: Outcome) => own === newest && setOutcome(next);
      try {
        const loading = [new DynamicContent(first).loadApp(), loadShop()] as const;
        const [layoutBuilderObject, shop] = await Promise.all(loading);
        end({ layoutBuilderObject, shop });
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error);
        end({ error: `The following error has occured ${message}` });
        // Nobody catches it, so that crash reports have it.
        throw new Error(message);
      }
    };
    load();
    return pageShop?.onChange(load);
  }, [first]);
  return outcome;
}
