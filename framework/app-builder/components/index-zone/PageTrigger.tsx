import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { isObject } from '@framework/guards/isObject';
import { useRef } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/**
 * Like `useDebounce` of published pages: runs a function at once, and again only after `wait` milliseconds without a
 * call. Ignored calls restart the wait.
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
  /** The pause after which another press counts, in milliseconds. */
  debounceInterval?: number;
};

type Props = PageTriggerProps & { availabilityKey: 'hasNextPage' | 'hasPrevPage'; loadPage: () => void };

/**
 * Loads another page of the product list around it. Ignores presses while a page is loading, which would skip that
 * page, and if there is no further page, which would restart the list.
 */
export function PageTrigger({ debounceInterval, availabilityKey: leadsTo, loadPage: turn, ...area }: Props) {
  const index = useDQLData('$(ProductIndexZone)');
  const canTurn = !isObject(index) || (index.loading !== true && index[leadsTo] !== false);
  const press = useDebounce(turn, debounceInterval);
  return <TriggerArea {...area} onPress={() => canTurn && press()} />;
}
