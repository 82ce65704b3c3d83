import { Dimensions, useWindowDimensions as useNativeDimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/**
 * The height that React Native leaves out: up to Android 14, its window ends at the navigation bar, but the app
 * is also rendered behind it.
 */
const excludedHeight = Math.max(
  0,
  (initialWindowMetrics?.frame.height ?? 0) - Dimensions.get('window').height,
);

export function useWindowDimensions(): { height: number; width: number } {
  const { height, width } = useNativeDimensions();
  return { height: height + excludedHeight, width };
}
