import { Dimensions, useWindowDimensions as useToolkitDimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/**
 * The height that the toolkit leaves out of the window: up to Android 14, its window ends at the system's bar, though the
 * app reaches behind that.
 */
const leftOut = Math.max(0, (initialWindowMetrics?.frame.height ?? 0) - Dimensions.get('window').height);

export function useWindowDimensions(): { height: number; width: number } {
  const { height, width } = useToolkitDimensions();
  return { height: height + leftOut, width };
}
