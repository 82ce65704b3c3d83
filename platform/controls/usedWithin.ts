import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

/** Props for a view that report each press and each input inside it. */
export const usedWithin = (tell: () => void): ViewProps & RefAttributes<View> => ({
  ref(view) {
    const element: unknown = view;
    // Component tests have no page.
    if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
    // Listens in the capture phase, since pressed controls stop their events.
    for (const type of ['click', 'input']) element.addEventListener(type, tell, true);
    return () => {
      for (const type of ['click', 'input']) element.removeEventListener(type, tell, true);
    };
  },
});
