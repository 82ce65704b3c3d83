import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

/** Returns props for a view that report each press inside it, also on text fields. Scrolling does not count. */
export const getInteractionProps = (onInteraction: () => void): ViewProps & RefAttributes<View> => ({
  onTouchEnd: onInteraction,
});
