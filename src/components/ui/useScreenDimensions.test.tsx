/*
 * Checks how the hook combines the window's size with two contexts, the safe-area insets and the
 * tab bar's height, and what it returns when neither is provided.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Dimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useScreenDimensions } from './useScreenDimensions';

const { width, height } = Dimensions.get('window');
const frame = { x: 0, y: 0, width, height };
/**
 * The side insets are 0, so the expected `screenWidth` is the full width of the window.
 */
const insets = { top: 47, right: 0, bottom: 24, left: 0 };

test('the heights exclude the tab bar and the insets', async () => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <BottomTabBarHeightContext value={50}>{children}</BottomTabBarHeightContext>
    </SafeAreaProvider>
  );
  const { result } = await renderHook(useScreenDimensions, { wrapper });
  // The bottom inset of 24 is reported but not subtracted from a height: `safeHeight` loses 47 +
  // 50 = 97, and `visibleHeight` only the tab bar's 50.
  expect(result.current).toEqual({
    screenWidth: width,
    screenHeight: height,
    topInset: 47,
    bottomInset: 24,
    bottomTabsHeight: 50,
    safeHeight: height - 47 - 50,
    visibleHeight: height - 50,
  });
});

test('outside of the tabs, the heights include the space of the tab bar', async () => {
  // Without a wrapper, both contexts are empty and the hook falls back to 0.
  const { result } = await renderHook(useScreenDimensions);
  expect(result.current).toMatchObject({ bottomTabsHeight: 0, safeHeight: height, visibleHeight: height });
});
