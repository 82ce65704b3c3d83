import { useLatestState } from '@framework/ui-kit/state/useLatestState';
import { useState } from 'react';
import { type Selection, toggleValue } from './selection';

export type SelectionProps = {
  /** The initial selection. A new object replaces everything that the shopper has selected since. */
  selectedItems?: Selection;
  /** The ids of filters in which only one value can be selected. */
  singleFilterIds?: readonly string[];
};

const NO_SELECTION: Selection = {};
/** "cgid" is the filter by category. */
const SINGLE_FILTERS = ['cgid'];

/** Manages the selected filter values. They are reported to the caller only when applied. */
export function useSelection({
  selectedItems = NO_SELECTION,
  singleFilterIds = SINGLE_FILTERS,
}: SelectionProps) {
  const [previousItems, setPreviousItems] = useState(selectedItems);
  const { change, getLatest, setState, state: selection } = useLatestState(selectedItems);
  if (previousItems !== selectedItems) {
    setPreviousItems(selectedItems);
    setState(selectedItems);
  }
  return {
    selection,
    getLatest,
    clear: () => change(NO_SELECTION),
    /** Returns the new selection. */
    toggleFilterValue: (filterId: string, value: string): Selection => {
      const latest = getLatest();
      const isSingle = singleFilterIds.includes(filterId);
      const selected = isSingle ? [] : (latest[filterId] ?? []);
      const next = { ...latest, [filterId]: toggleValue(selected, value) };
      change(next);
      return next;
    },
  };
}
