export type Alert = {
  title: string;
  message: string;
  /** Each closes the alert. */
  buttons: readonly { label: string; onPress?: () => void }[];
};
