import { Modal as BaseModal } from '@framework/ui-kit/Modal';
import { GestureRoot } from '@platform/controls/gestureRoot';
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import type { ModalProps } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ToastHost } from '@/components/ui/showToast/ToastHost';
import { useTheme } from '@/theme/ThemeProvider';

type Props = Omit<ModalProps, 'onRequestClose'> & {
  /** The window's name for screen readers. */
  accessibilityLabel: string | undefined;
  /** Called when the shopper goes back. The caller then has to close the modal. */
  onRequestClose?: () => void;
};

/** A full-window modal. It opens its own window, which the app's gestures and insets do not reach. */
export function Modal({ children, onRequestClose, visible = true, ...props }: Props) {
  const isDark = useTheme() === 'dark';
  const [wasOpened, setWasOpened] = useState(visible);
  if (visible && !wasOpened) setWasOpened(true);
  // A link may open another screen, which the modal must not cover.
  const screen = use(NavigationContext);
  useEffect(
    () => (visible && onRequestClose ? screen?.addListener('blur', onRequestClose) : undefined),
    [visible, onRequestClose, screen],
  );
  // Many lists have a modal in each row, most of which are never opened.
  if (!wasOpened) return null;
  return (
    <BaseModal {...props} isDark={isDark} onRequestClose={() => onRequestClose?.()} visible={visible}>
      <GestureRoot>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
        {visible && <ToastHost />}
      </GestureRoot>
    </BaseModal>
  );
}
