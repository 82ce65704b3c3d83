import { Pressable as PlatformPressable } from '@platform/controls/pressable';
import type { PressableProps as PlatformProps } from '@platform/controls/pressable.types';

export type PressableProps = PlatformProps & {
  /** For screen readers: the visible text besides the label. A phone would announce only the label. */
  details?: readonly (string | false | null | undefined)[];
};

/** The base of everything that can be pressed on the app's own screens. */
export const Pressable = ({ activeOpacity = 0.7, details, ...props }: PressableProps) => (
  <PlatformPressable
    // Without a text, even an empty one, a phone would keep announcing the last details.
    accessibilityValue={
      details && { text: details.filter((text) => text && text !== props.accessibilityLabel).join(', ') }
    }
    activeOpacity={activeOpacity}
    {...props}
  />
);
