import type { View } from 'react-native';

/** A phone tells of each view's height by itself, and a list listens to that of its rows. */
export const watchHeight =
  (_view: View, _tell: () => void): (() => void) =>
  () => {};
