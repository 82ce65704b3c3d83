import { getElement } from '@platform/layout/getElement';
import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

const USES = ['click', 'input'];
/** Pressed controls stop their events on the way up. */
const ON_THE_WAY_DOWN = { capture: true };

/** Props for a view that report each press and each input inside it. */
export function usedWithin(onUse: () => void): ViewProps & RefAttributes<View> {
  let stop = () => {};
  return {
    // The browser's views ignore a clean-up function, and call this with `null` instead.
    ref(view) {
      stop();
      const element = getElement(view);
      if (!element) return;
      for (const type of USES) element.addEventListener(type, onUse, ON_THE_WAY_DOWN);
      stop = () => {
        for (const type of USES) element.removeEventListener(type, onUse, ON_THE_WAY_DOWN);
      };
    },
  };
}
