import { Alert as NativeAlert } from 'react-native';
import type { Alert } from './alert.types';

export const showAlert = ({ title, message, buttons }: Alert): void =>
  NativeAlert.alert(
    title,
    message,
    buttons.map(({ label, onPress }) => ({ text: label, onPress })),
  );
