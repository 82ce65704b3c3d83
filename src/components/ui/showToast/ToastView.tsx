import { useEffect } from 'react';
import Toast, {
  type BaseToastProps,
  ErrorToast,
  SuccessToast,
  type ToastShowParams,
} from 'react-native-toast-message';

/** As many lines as there is room for, and read out: a failure must not be told in half. */
const tellWhole = ({ text1, text2 }: BaseToastProps): BaseToastProps => ({
  text1NumberOfLines: text2 ? 1 : 3,
  text2NumberOfLines: text1 ? 2 : 3,
  touchableContainerProps: { accessibilityLiveRegion: 'polite', accessibilityRole: 'alert' },
});

const looks = {
  error: (props: BaseToastProps) => <ErrorToast {...props} {...tellWhole(props)} />,
  success: (props: BaseToastProps) => <SuccessToast {...props} {...tellWhole(props)} />,
};

export default function ToastView({ toast }: { toast: ToastShowParams }) {
  useEffect(() => Toast.show(toast), [toast]);
  return <Toast config={looks} />;
}
