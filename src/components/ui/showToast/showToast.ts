import { createExternalState } from '@framework/state/createExternalState';
import type { ToastShowParams } from 'react-native-toast-message';
import { getTabBarMetrics } from '@/components/ui/tabBarMetrics';
import { ONE_SECOND_IN_MS } from '@/core/constants';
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

const VISIBLE_MS = 4 * ONE_SECOND_IN_MS;

export type Toast = ToastShowParams & {
  bottomOffset: number;
  topOffset: number;
  /** By `performance.now()`. */
  endsAt: number;
};

const [useLastToast, lastToast] = createExternalState<Toast | undefined>(undefined);

export { useLastToast };

/** Removes a toast after its time, or when it was swiped away, so that no other window shows it again. */
export function endToast(toast: Toast): void {
  if (lastToast.getState() === toast) lastToast.setState(undefined);
}

/**
 * Shows a short message about a failure or a completed action: above the tab bar, or at the top with `position: 'top'`.
 * It doesn't cover the last pressed button.
 */
export function showToast({ type = 'success', ...options }: Options): void {
  lastToast.setState({
    position: 'bottom',
    ...options,
    bottomOffset: getTabBarMetrics().tabBarHeight + EDGE_OFFSET,
    endsAt: performance.now() + VISIBLE_MS,
    swipeable: true,
    text1Style: [text1Style, options.text1Style],
    text2Style: [text2Style, options.text2Style],
    topOffset: EDGE_OFFSET,
    type,
  });
}
