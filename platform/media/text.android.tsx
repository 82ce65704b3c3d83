import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { StyleSheet, Text as ToolkitText } from 'react-native';

type Props = ComponentProps<typeof ToolkitText>;

/** Android capitalizes by the rules of the phone's language: in Turkish, "Sign in" would become "SİGN İN". */
const hasOtherCapitals = 'i'.toLocaleUpperCase() !== 'I';

const toCapitals = (text: ReactNode): ReactNode => (typeof text === 'string' ? text.toUpperCase() : text);

/** Applies the style's `textTransform` itself, so that Android has nothing left to capitalize. */
function TextInCapitals({ children, ...props }: Props) {
  const { textTransform } = StyleSheet.flatten(props.style) ?? {};
  const capitalized = Array.isArray(children) ? children.map(toCapitals) : toCapitals(children);
  return <ToolkitText {...props}>{textTransform === 'uppercase' ? capitalized : children}</ToolkitText>;
}

/** The base of all texts. */
export const Text: ComponentType<Props> = hasOtherCapitals ? TextInCapitals : ToolkitText;
