import { Pressable } from '@platform/pressable';
import { useAnchorRef } from './anchors';
import type { CommonProps } from './commonProps';
import { usePress } from './usePress';

/** An area of a page that acts when it is pressed, without showing the press. */
export const TriggerArea = ({ onPress, ...area }: CommonProps & { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    activeOpacity={1}
    {...area}
    onPress={usePress(onPress)}
    ref={useAnchorRef(area.nativeID)}
  />
);
