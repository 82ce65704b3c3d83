import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** Becomes true when the screen is first visible. Screens that open below others can wait for it before they render. */
export function useHasBeenFocused(): boolean {
  const isFocused = useIsFocused();
  const [hasBeenSeen, setHasBeenSeen] = useState(isFocused);
  if (isFocused && !hasBeenSeen) setHasBeenSeen(true);
  return hasBeenSeen;
}
