import type { ToastShowParams } from 'react-native-toast-message';
import { getTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';
import { createExternalState } from '@/core/externalState/createExternalState';
import { fonts } from '@/theme/fonts';
import { palette } from '@/theme/palettes';

type Options = Omit<ToastShowParams, 'type'> & { type?: 'success' | 'error' };

const EDGE_OFFSET = 16;

const text1Style = {
  color: palette.textPrimary,
  fontFamily: fonts['secondary-bold'],
  fontSize: 13,
  fontWeight: '700',
  letterSpacing: 0.5,
} as const;

const text2Style = {
  color: palette.textPrimary,
  fontFamily: fonts.secondary,
  fontSize: 12,
  letterSpacing: 0.5,
} as const;

/** The toast asked for last, which `ToastHost` shows. */
const [useLastToast, lastToast] = createExternalState<ToastShowParams | undefined>(undefined);

export { useLastToast };

/**
 * Tells the shopper in passing about a failure or a done action: just above the tab bar, or at the top when `position`
 * says so.
 */
export function showToast({ type = 'success', ...options }: Options): void {
  lastToast.setState({
    position: 'bottom',
    ...options,
    bottomOffset: getTabBarMetrics().tabBarHeight + EDGE_OFFSET,
    swipeable: true,
    text1Style: [text1Style, options.text1Style],
    text2Style: [text2Style, options.text2Style],
    topOffset: EDGE_OFFSET,
    type,
  });
}
