import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** For a screen that lies under others when it is made: it is drawn when the shopper comes to it. */
export function useHasBeenSeen(): boolean {
  const isFocused = useIsFocused();
  const [hasBeenSeen, setHasBeenSeen] = useState(isFocused);
  if (isFocused && !hasBeenSeen) setHasBeenSeen(true);
  return hasBeenSeen;
}
