import { useWindowDimensions } from '@platform/layout/windowDimensions';
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { type EdgeInsets, initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Returns the current safe-area insets; 0 if none were reported. */
export const useInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? NO_INSETS;

/** The sizes of the screen, in layout points. */
type ScreenDimensions = {
  /** The width between the insets. */
  screenWidth: number;
  screenHeight: number;
  topInset: number;
  bottomInset: number;
  /** The height of the tab bar, 0 outside the tabs. */
  bottomTabsHeight: number;
  /** The height between the top inset and the tab bar. */
  safeHeight: number;
  /** The height above the tab bar. */
  visibleHeight: number;
};

export function useScreenDimensions(): ScreenDimensions {
  const { width, height: screenHeight } = useWindowDimensions();
  const { bottom, left, right, top: topInset } = useInsets();
  const bottomTabsHeight = use(BottomTabBarHeightContext) ?? 0;
  return {
    screenWidth: width - left - right,
    screenHeight,
    topInset,
    // Android reports no inset while the keyboard or a sheet covers the system's bar.
    bottomInset: Math.max(bottom, initialWindowMetrics?.insets.bottom ?? 0),
    bottomTabsHeight,
    safeHeight: screenHeight - topInset - bottomTabsHeight,
    visibleHeight: screenHeight - bottomTabsHeight,
  };
}
