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
  const [selection, setSelection] = useState(selectedItems);
  if (given !== selectedItems) {
    setGiven(selectedItems);
    setSelection(selectedItems);
  }
  return {
    selection,
    clear: () => setSelection(NOTHING),
    /** Gives the new selection. */
    choose: (filterId: string, value: string): Selection => {
      const isSingle = singleFilterIds.includes(filterId);
      const chosen = isSingle ? [] : (selection[filterId] ?? []);
      const next = { ...selection, [filterId]: toggleValue(chosen, value) };
      setSelection(next);
      return next;
    },
  };
}
