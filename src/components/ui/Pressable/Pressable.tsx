import { Pressable as PlatformPressable } from '@platform/controls/pressable';
import type { PressableProps as PlatformProps } from '@platform/controls/pressable.types';

export type PressableProps = PlatformProps & {
  /** The texts that it shows beside its label. On a phone, a screen reader tells the label in place of all texts. */
  details?: readonly (string | false | null | undefined)[];
};

/** The base of everything that can be pressed on the app's own screens. */
export const Pressable = ({ activeOpacity = 0.7, details, ...props }: PressableProps) => (
  <PlatformPressable
    // Without a text, be it an empty one, a phone would go on telling the last details.
    accessibilityValue={
      details && { text: details.filter((text) => text && text !== props.accessibilityLabel).join(', ') }
    }
    activeOpacity={activeOpacity}
    {...props}
  />
);
