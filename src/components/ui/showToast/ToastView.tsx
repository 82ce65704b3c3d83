import { use, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import Toast, { BaseToast, type BaseToastProps, type ToastConfigParams } from 'react-native-toast-message';
import { findFreePlace, useLowerButtons } from './pressedButton';
import { endToast, getTimeLeft, type Toast as ShownToast } from './showToast';

/**
 * Returns a toast as many lines as there is room for, and lets screen readers read it. Once it is over, it is still
 * there, beyond the edge of the screen.
 */
const tellWhole = ({ isVisible, text1, text2 }: ToastConfigParams<unknown>): BaseToastProps => ({
  text1NumberOfLines: text2 ? 1 : 3,
  text2NumberOfLines: text1 ? 2 : 3,
  touchableContainerProps: {
    accessibilityLiveRegion: 'polite',
    accessibilityRole: 'alert',
    accessible: isVisible,
    'aria-hidden': !isVisible,
    focusable: isVisible,
  },
});

/** Narrow enough for the smallest phones, and as high as larger texts need. */
const frame = { height: 'auto', maxWidth: '94%', minHeight: 60, paddingVertical: 6 } as const;

const renderWith = (borderLeftColor: string) => (props: ToastConfigParams<unknown>) => (
  <BaseToast
    {...props}
    {...tellWhole(props)}
    // On its way out it passes over buttons, and would take a press on them.
    style={{ ...frame, borderLeftColor, pointerEvents: props.isVisible ? 'auto' : 'none' }}
  />
);

const looks = { error: renderWith('#FE6301'), success: renderWith('#69C779') };

export default function ToastView({ toast }: { toast?: ShownToast }) {
  const window = useRef<View>(null);
  const statusBar = use(SafeAreaInsetsContext)?.top ?? 0;
  const lowerButtons = useLowerButtons();
  useEffect(() => {
    if (!toast) return;
    const { bottomOffset, topOffset, ...content } = toast;
    const show = (offset: number) =>
      Toast.show({
        ...content,
        bottomOffset: offset,
        onHide: () => endToast(toast),
        topOffset: statusBar + topOffset,
        visibilityTime: getTimeLeft(toast),
      });
    show(bottomOffset);
    if (toast.position === 'bottom') findFreePlace(window.current, lowerButtons, bottomOffset, show);
  }, [lowerButtons, statusBar, toast]);
  return (
    <View collapsable={false} pointerEvents="box-none" ref={window} style={StyleSheet.absoluteFill}>
      <Toast config={looks} />
    </View>
  );
}
