import { GestureRoot } from '@platform/gestureRoot';
import { type ModalProps, Modal as PlatformModal } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

/** A full-window modal. It opens a window of its own, which the app's gestures and insets do not reach. */
export function Modal({ children, ...props }: ModalProps) {
  return (
    <PlatformModal {...props}>
      <GestureRoot>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
      </GestureRoot>
    </PlatformModal>
  );
}
