import type { View } from 'react-native';

/** Does nothing, since Android's lists notice changes of their rows' heights by themselves. */
export const watchHeight =
  (_view: View, _tell: () => void): (() => void) =>
  () => {};
