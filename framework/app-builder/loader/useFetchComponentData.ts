import { useEffect, useState } from 'react';
import { DynamicContent, type PageRequest } from './DynamicContent';
import type { LayoutBuilderObject } from './LayoutBuilderObject';

type Outcome = { layoutBuilderObject: LayoutBuilderObject } | { error: string };

/** What became of a page's load; nothing as long as it takes. It is loaded once, whatever is asked for later on. */
export function useFetchComponentData(request: PageRequest): Outcome | undefined {
  const [first] = useState(request);
  const [outcome, setOutcome] = useState<Outcome>();
  useEffect(() => {
    const load = async () => {
      try {
        setOutcome({ layoutBuilderObject: await new DynamicContent(first).loadApp() });
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error);
        setOutcome({ error: `The following error has occured ${message}` });
        // Nobody catches it, so that crash reports have it.
        throw new Error(message);
      }
    };
    load();
  }, [first]);
  return outcome;
}
