import { color } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';

/** The kit's lines and corners. */
export const border = { color: color.lightGray, width: StyleSheet.hairlineWidth, radius: 3 };
