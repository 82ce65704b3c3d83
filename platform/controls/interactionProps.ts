import { getElement } from '@platform/layout/getElement';
import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

const EVENTS = ['click', 'input'];
/** Pressed controls stop their events in the bubbling phase. */
const CAPTURE = { capture: true };

/** Returns props for a view that report each press and each input inside it. */
export function getInteractionProps(onInteraction: () => void): ViewProps & RefAttributes<View> {
  let stop = () => {};
  return {
    // react-native-web ignores a clean-up function, and calls this with `null` instead.
    ref(view) {
      stop();
      const element = getElement(view);
      if (!element) return;
      for (const type of EVENTS) element.addEventListener(type, onInteraction, CAPTURE);
      stop = () => {
        for (const type of EVENTS) element.removeEventListener(type, onInteraction, CAPTURE);
      };
    },
  };
}
