import { useEffect } from 'react';
import Toast, { type ToastShowParams } from 'react-native-toast-message';

export default function ToastView({ toast }: { toast: ToastShowParams }) {
  useEffect(() => Toast.show(toast), [toast]);
  return <Toast />;
}
