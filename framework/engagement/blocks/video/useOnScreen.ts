import { watchOnScreen } from '@platform/onScreen';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

/** Whether the shopper can see a view. */
export function useOnScreen(): [view: RefObject<View | null>, isOnScreen: boolean] {
  const view = useRef<View>(null);
  const [isOnScreen, setOnScreen] = useState(false);
  useEffect(() => (view.current ? watchOnScreen(view.current, setOnScreen) : undefined), []);
  return [view, isOnScreen];
}
