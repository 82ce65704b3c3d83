import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { lastPress } from './lastPress';
import { takeFocus } from './takeFocus';

/** Moves the screen reader's focus back to the control that was pressed, once the screen that it opened is closed. */
export function useReturnFocus(isCovered: boolean): void {
  const opener = useRef<View>(null);
  useEffect(() => {
    if (!isCovered) takeFocus(opener.current);
    opener.current = isCovered ? lastPress.control : null;
  }, [isCovered]);
}
