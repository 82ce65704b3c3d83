export type Alert = {
  title: string;
  message: string;
  /** Pressing any of these closes the alert. */
  buttons: readonly { label: string; onPress?: () => void }[];
};
