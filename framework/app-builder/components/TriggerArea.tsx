import { Pressable } from 'react-native';
import { useAnchorRef } from './anchors';
import type { CommonProps } from './commonProps';

/** Does something when it is pressed, without showing the press. */
export const TriggerArea = (area: CommonProps & { onPress: () => void }) => (
  <Pressable accessibilityRole="button" {...area} ref={useAnchorRef(area.nativeID)} />
);
