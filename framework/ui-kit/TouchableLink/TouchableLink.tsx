import {
  TouchableHighlight,
  type TouchableHighlightProps,
  TouchableOpacity,
  type TouchableOpacityProps,
  TouchableWithoutFeedback,
  type TouchableWithoutFeedbackProps,
} from 'react-native';

/** Areas that say they are links, each with its own answer to a finger. Where they lead is up to `onPress`. */

/** Accepted from page layouts; nothing follows it. */
type Link = { href?: string };

/** Its content dims. */
export const TouchableOpacityLink = ({ href: _, ...props }: Link & TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="link" {...props} />
);

/** A colour shows under its content. */
export const TouchableHighlightLink = ({ href: _, ...props }: Link & TouchableHighlightProps) => (
  <TouchableHighlight accessibilityRole="link" {...props} />
);

export const TouchableWithoutFeedbackLink = ({ href: _, ...props }: Link & TouchableWithoutFeedbackProps) => (
  <TouchableWithoutFeedback accessibilityRole="link" {...props} />
);
