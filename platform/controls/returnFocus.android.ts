import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { lastPress } from './lastPress';
import { takeFocus } from './takeFocus';

/** Leads a screen reader back to what was pressed, once the screen that it opened no longer covers its own. */
export function useReturnFocus(isCovered: boolean): void {
  const opener = useRef<View>(null);
  useEffect(() => {
    if (!isCovered) takeFocus(opener.current);
    opener.current = isCovered ? lastPress.control : null;
  }, [isCovered]);
}
