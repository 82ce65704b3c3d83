import { AppState, Alert as NativeAlert } from 'react-native';
import type { Alert } from './alert.types';
import { onAppActive } from './links';

const show = ({ title, message, buttons }: Alert): void =>
  NativeAlert.alert(
    title,
    message,
    buttons.map(({ label, onPress }) => ({ text: label, onPress })),
  );

/**
 * Shows an alert once the app is in the foreground. React Native drops alerts while another app or a permission dialog
 * is in front.
 */
export function showAlert(alert: Alert): void {
  if (AppState.currentState === 'active') {
    show(alert);
    return;
  }
  const stop = onAppActive(() => {
    stop();
    show(alert);
  });
}
