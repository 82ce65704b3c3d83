import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

/**
 * Returns a sheet's height: `customHeight`, or half the window's height if that changed more recently. 0 is ignored.
 */
export function useSheetHeight(customHeight = 0): number {
  const { height: windowHeight } = useWindowDimensions();
  const [previous, setPrevious] = useState({
    customHeight,
    height: customHeight || windowHeight / 2,
    windowHeight,
  });
  if (windowHeight !== previous.windowHeight) {
    setPrevious({ customHeight, height: windowHeight / 2, windowHeight });
  } else if (customHeight !== previous.customHeight) {
    setPrevious({ customHeight, height: customHeight || previous.height, windowHeight });
  }
  return previous.height;
}
