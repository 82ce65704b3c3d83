import { StyleSheet, View } from 'react-native';
import type { GlassProps } from './glass.types';

/** Android blurs no part of a screen by itself. */
export const Glass = ({ plainColor }: GlassProps) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: plainColor }]} />
);
