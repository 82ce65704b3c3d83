import { StyleSheet, View } from 'react-native';
import type { GlassProps } from './glass.types';

/** A plain color instead of glass, since Android can't blur a part of a screen. */
export const Glass = ({ fallbackColor }: GlassProps) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: fallbackColor }]} />
);
