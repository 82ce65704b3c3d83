import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { isObject } from '@framework/guards/isObject';
import { useRef } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/**
 * The `useDebounce` of published pages. Runs a function at once, and not again until there was no call for so many
 * milliseconds: a call that is ignored begins the wait again.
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

/** The props of a trigger that turns the page of a product list. */
export type PageTriggerProps = CommonProps & {
  /** Further presses count only after a pause of so many milliseconds. */
  debounceInterval?: number;
};

type Props = PageTriggerProps & { leadsTo: 'hasNextPage' | 'hasPrevPage'; turn: () => void };

/**
 * Turns the page of the product list around it. A press is ignored while a page is loading, as it would skip that page,
 * and where no further page exists, as the list would begin again from the first.
 */
export function PageTrigger({ debounceInterval, leadsTo, turn, ...area }: Props) {
  const index = useDQLData('$(ProductIndexZone)');
  const canTurn = !isObject(index) || (index.loading !== true && index[leadsTo] !== false);
  const press = useDebounce(turn, debounceInterval);
  return <TriggerArea {...area} onPress={() => canTurn && press()} />;
}
