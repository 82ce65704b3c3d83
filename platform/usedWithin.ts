import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

/** For a view: tells whenever something in it is pressed or typed in. */
export const usedWithin = (tell: () => void): ViewProps & RefAttributes<View> => ({
  ref(view) {
    const element: unknown = view;
    // Tests of components have no page.
    if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
    // On their way down: whatever is pressed keeps them to itself.
    for (const type of ['click', 'input']) element.addEventListener(type, tell, true);
    return () => {
      for (const type of ['click', 'input']) element.removeEventListener(type, tell, true);
    };
  },
});
