import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { StyleSheet, Text as ToolkitText } from 'react-native';

type Props = ComponentProps<typeof ToolkitText>;

/** Android capitalizes by the rules of the phone's language: in Turkish, "Sign in" would become "SİGN İN". */
const usesDottedCapitalI = 'i'.toLocaleUpperCase() !== 'I';

const toUppercase = (text: ReactNode): ReactNode => (typeof text === 'string' ? text.toUpperCase() : text);

/** Applies the style's `textTransform` itself, so that Android has nothing left to capitalize. */
function UppercaseText({ children, ...props }: Props) {
  const { textTransform } = StyleSheet.flatten(props.style) ?? {};
  const uppercaseChildren = Array.isArray(children) ? children.map(toUppercase) : toUppercase(children);
  return <ToolkitText {...props}>{textTransform === 'uppercase' ? uppercaseChildren : children}</ToolkitText>;
}

/** The base of all text. */
export const Text: ComponentType<Props> = usesDottedCapitalI ? UppercaseText : ToolkitText;
