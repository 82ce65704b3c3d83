import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

/** The system writes capitals in the phone's language: a Turkish one would make "SİGN İN" of "Sign in". */
const hasOtherCapitals = 'i'.toLocaleUpperCase() !== 'I';

const toCapitals = (text: ReactNode): ReactNode => (typeof text === 'string' ? text.toUpperCase() : text);

/** Gives a text in capitals itself where its style asks for them and the system would use others. */
export function writeCapitals(text: ReactNode, style: StyleProp<TextStyle>): ReactNode {
  if (!hasOtherCapitals || StyleSheet.flatten(style)?.textTransform !== 'uppercase') return text;
  return Array.isArray(text) ? text.map(toCapitals) : toCapitals(text);
}
