import { Modal as KitModal } from '@framework/ui-kit/Modal/Modal';
import { GestureRoot } from '@platform/gestureRoot';
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ToastHost } from '@/components/ui/showToast/ToastHost';

type Props = Omit<ModalProps, 'onRequestClose'> & {
  /** The shopper has gone back: the one who opened the modal closes it. */
  onRequestClose?: () => void;
};

/** A full-window modal. It opens a window of its own, which the app's gestures and insets do not reach. */
export function Modal({ children, onRequestClose, visible = true, ...props }: Props) {
  const [wasOpened, setWasOpened] = useState(visible);
  if (visible && !wasOpened) setWasOpened(true);
  // A link may lead on meanwhile: what was opened over one screen must not lie over the next.
  const screen = use(NavigationContext);
  useEffect(
    () => (visible && onRequestClose ? screen?.addListener('blur', onRequestClose) : undefined),
    [visible, onRequestClose, screen],
  );
  // Lists are full of modals that nobody ever opens.
  if (!wasOpened) return null;
  return (
    <KitModal {...props} onRequestClose={() => onRequestClose?.()} visible={visible}>
      {/* While it fades away it takes the second of two quick taps, which would fall on the screen below. */}
      <View pointerEvents={visible ? 'auto' : 'box-only'} style={styles.window}>
        <GestureRoot>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
          {visible && <ToastHost />}
        </GestureRoot>
      </View>
    </KitModal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
