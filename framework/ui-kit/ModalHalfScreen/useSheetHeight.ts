import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

/** Returns a sheet's height: the given one or half the window's, whichever changed last. 0 is ignored. */
export function useSheetHeight(given = 0): number {
  const { height: windowHeight } = useWindowDimensions();
  const [known, setKnown] = useState({ given, height: given || windowHeight / 2, windowHeight });
  if (windowHeight !== known.windowHeight) {
    setKnown({ given, height: windowHeight / 2, windowHeight });
  } else if (given !== known.given) {
    setKnown({ given, height: given || known.height, windowHeight });
  }
  return known.height;
}
