import { useLatestState } from '@framework/ui-kit/state/useLatestState';
import { useState } from 'react';
import { type Selection, toggleValue } from './selection';

export type SelectionProps = {
  /** Another record than before takes the place of what the shopper has chosen since. */
  selectedItems?: Selection;
  /** The filters that hold one value at a time. */
  singleFilterIds?: readonly string[];
};

const NOTHING: Selection = {};
const SINGLE_FILTERS = ['cgid'];

/** What the shopper has chosen in a panel. Its owner does not know of it until the panel tells. */
export function useSelection({ selectedItems = NOTHING, singleFilterIds = SINGLE_FILTERS }: SelectionProps) {
  const [given, setGiven] = useState(selectedItems);
  const { change, getLatest, setState, state: selection } = useLatestState(selectedItems);
  if (given !== selectedItems) {
    setGiven(selectedItems);
    setState(selectedItems);
  }
  return {
    selection,
    getLatest,
    clear: () => change(NOTHING),
    /** Gives the new selection. */
    choose: (filterId: string, value: string): Selection => {
      const latest = getLatest();
      const isSingle = singleFilterIds.includes(filterId);
      const chosen = isSingle ? [] : (latest[filterId] ?? []);
      const next = { ...latest, [filterId]: toggleValue(chosen, value) };
      change(next);
      return next;
    },
  };
}
