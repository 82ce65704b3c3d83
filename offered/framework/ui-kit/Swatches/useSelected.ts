import { useState } from 'react';
import type { SwatchProps } from './Swatch';

type Selected = { index?: number; value: string; name: string };

const toSelected = ({ index, name, value }: SwatchProps): Selected => ({
  index,
  name: name ?? '',
  value: value ?? '',
});

function findSelected(items: readonly SwatchProps[], value?: string): Selected | undefined {
  const index = value ? items.findIndex((item) => item.value === value) : -1;
  const item = items[index];
  return item && toSelected({ ...item, index });
}

/** Manages the selected swatch: the one pressed last, until new items or a new default value select another. */
export function useSelected(items: readonly SwatchProps[], defaultValue?: string) {
  const [previousProps, setPreviousProps] = useState({ defaultValue, items });
  const [selected, setSelected] = useState(() => findSelected(items, defaultValue) ?? toSelected({}));
  if (previousProps.defaultValue !== defaultValue || previousProps.items !== items) {
    setPreviousProps({ defaultValue, items });
    setSelected(findSelected(items, defaultValue) ?? selected);
  }
  return { selected, select: (swatch: SwatchProps) => setSelected(toSelected(swatch)) };
}
