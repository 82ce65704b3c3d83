import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { isObject } from '@framework/guards/isObject';
import { useRef } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/**
 * Debounces a function on the leading edge: it runs at once, and again only after `wait` milliseconds without a call.
 */
function useDebounce(run: () => void, wait = 0): () => void {
  const calledAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    const isQuiet = now - calledAt.current >= wait;
    calledAt.current = now;
    if (isQuiet) run();
  };
}

/** The props of a trigger that loads another page of a product list. */
export type PageTriggerProps = CommonProps & {
  /** How long presses must pause before another one is handled, in milliseconds. */
  debounceInterval?: number;
};

type Props = PageTriggerProps & { availabilityKey: 'hasNextPage' | 'hasPrevPage'; loadPage: () => void };

/**
 * Loads another page of the surrounding product list. Ignores presses while a page is loading, which would skip that
 * page, and if there is no further page, which would restart the list.
 */
export function PageTrigger({ availabilityKey, debounceInterval, loadPage, ...area }: Props) {
  const productIndex = useDQLData('$(ProductIndexZone)');
  const canLoad =
    !isObject(productIndex) || (productIndex.loading !== true && productIndex[availabilityKey] !== false);
  const press = useDebounce(loadPage, debounceInterval);
  return <TriggerArea {...area} onPress={() => canLoad && press()} />;
}
