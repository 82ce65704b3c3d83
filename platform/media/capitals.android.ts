import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

/** Android writes capitals by the rules of the phone's language: in Turkish, "Sign in" would become "SİGN İN". */
const hasOtherCapitals = 'i'.toLocaleUpperCase() !== 'I';

const toCapitals = (text: ReactNode): ReactNode => (typeof text === 'string' ? text.toUpperCase() : text);

/** Turns a text into capitals where its style asks for them and Android would use wrong ones. */
export function writeCapitals(text: ReactNode, style: StyleProp<TextStyle>): ReactNode {
  if (!hasOtherCapitals || StyleSheet.flatten(style)?.textTransform !== 'uppercase') return text;
  return Array.isArray(text) ? text.map(toCapitals) : toCapitals(text);
}
