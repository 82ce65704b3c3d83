import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** A browser writes capitals as the page's language has them. */
export const writeCapitals = (text: ReactNode, _style: StyleProp<TextStyle>): ReactNode => text;
