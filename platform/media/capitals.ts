import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** Gives the text as it is, since browsers write capitals by the language of the page. */
export const writeCapitals = (text: ReactNode, _style: StyleProp<TextStyle>): ReactNode => text;
