import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { isObject } from '@framework/guards/isObject';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { useDebounce } from './useDebounce';

export type PageTriggerProps = CommonProps & {
  /** Further presses count again once there were none for so many milliseconds. */
  debounceInterval?: number;
};

type Props = PageTriggerProps & { leadsTo: 'hasNextPage' | 'hasPrevPage'; turn: () => void };

/**
 * Turns the page of the list around it. A press while one is on its way would pass over that one, and where there is no
 * further page, it would begin from the first.
 */
export function PageTrigger({ debounceInterval, leadsTo, turn, ...area }: Props) {
  const index = useDQLData('$(ProductIndexZone)');
  const canTurn = !isObject(index) || (index.loading !== true && index[leadsTo] !== false);
  const press = useDebounce(turn, debounceInterval);
  return <TriggerArea {...area} onPress={() => canTurn && press()} />;
}
