import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import {
  TouchableHighlight,
  type TouchableHighlightProps,
  TouchableWithoutFeedback,
  type TouchableWithoutFeedbackProps,
} from 'react-native';

/* Areas that screen readers treat as links. A press only calls `onPress`, which must open the target. */

/** Accepted because page layouts contain it, but not used. */
type Link = { href?: string };

/** Dims its content while pressed. */
export const TouchableOpacityLink = ({ href: _, ...props }: Link & PressableProps) => (
  <Pressable accessibilityRole="link" {...props} />
);

/** Shows a background color while pressed. */
export const TouchableHighlightLink = ({ href: _, ...props }: Link & TouchableHighlightProps) => (
  <TouchableHighlight accessibilityRole="link" {...props} />
);

export const TouchableWithoutFeedbackLink = ({ href: _, ...props }: Link & TouchableWithoutFeedbackProps) => (
  <TouchableWithoutFeedback accessibilityRole="link" {...props} />
);
