import { createExternalState } from '@framework/state/createExternalState';
import { use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import Toast, { BaseToast, type BaseToastProps, type ToastConfigParams } from 'react-native-toast-message';
import { endToast, type Toast as ShownToast, useLastToast } from './showToast';
import { findFreeOffset, useBottomButtons } from './toastPosition';

/**
 * Returns props that allow a toast as many lines as fit, and make it accessible. After its time it is still mounted,
 * beyond the edge of the screen.
 */
const getTextProps = ({ isVisible, text1, text2 }: ToastConfigParams<unknown>): BaseToastProps => ({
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

/** Narrow enough for the smallest phones, and as high as larger text needs. */
const frame = { height: 'auto', maxWidth: '94%', minHeight: 60, paddingVertical: 6 } as const;

const createToastRenderer = (borderLeftColor: string) => (props: ToastConfigParams<unknown>) => (
  <BaseToast
    {...props}
    {...getTextProps(props)}
    // While it slides out, it must not capture presses on the buttons below.
    style={{ ...frame, borderLeftColor, pointerEvents: props.isVisible ? 'auto' : 'none' }}
  />
);

const toastConfig = { error: createToastRenderer('#FE6301'), success: createToastRenderer('#69C779') };

function ToastView({ toast }: { toast?: ShownToast }) {
  const window = useRef<View>(null);
  const statusBar = use(SafeAreaInsetsContext)?.top ?? 0;
  const bottomButtons = useBottomButtons();
  useEffect(() => {
    if (!toast) return;
    const { bottomOffset, endsAt, topOffset, ...content } = toast;
    const show = (offset: number) =>
      Toast.show({
        ...content,
        bottomOffset: offset,
        onHide: () => endToast(toast),
        topOffset: statusBar + topOffset,
        visibilityTime: endsAt - performance.now(),
      });
    show(bottomOffset);
    if (toast.position === 'bottom') findFreeOffset(window.current, bottomButtons, bottomOffset, show);
  }, [bottomButtons, statusBar, toast]);
  return (
    <View collapsable={false} pointerEvents="box-none" ref={window} style={StyleSheet.absoluteFill}>
      <Toast config={toastConfig} />
    </View>
  );
}

/** The hosts of all open windows, with that of the topmost at the end. */
const [useHosts, hosts] = createExternalState<readonly symbol[]>([]);

/** Shows toasts over its siblings, if its window is the topmost. */
export function ToastHost() {
  const toast = useLastToast();
  const [host] = useState(Symbol);
  useLayoutEffect(() => {
    hosts.setState([...hosts.getState(), host]);
    return () => hosts.setState(hosts.getState().filter((other) => other !== host));
  }, [host]);
  const isOnTop = useHosts().at(-1) === host;
  const [wasUsed, setUsed] = useState(false);
  if (toast && isOnTop && !wasUsed) setUsed(true);
  // Stays mounted after the first toast, which has to slide out.
  return isOnTop && wasUsed && <ToastView toast={toast} />;
}
