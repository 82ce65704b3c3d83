import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** The background of the gate until a slide has its image. */
export const GATE_BACKGROUND_COLOR = '#dad4cf';

/** Gradient colors from top to bottom, one per tenth of the height. */
const COLORS = [
  'rgba(0, 0, 0, 0.53)',
  'rgba(0, 0, 0, 0.27)',
  'rgba(0, 0, 0, 0.04)',
  'rgba(0, 0, 0, 0)',
  'rgba(0, 0, 0, 0.04)',
  'rgba(0, 0, 0, 0.25)',
  'rgba(0, 0, 0, 0.5)',
  'rgba(0, 0, 0, 0.56)',
  'rgba(0, 0, 0, 0.56)',
  'rgba(0, 0, 0, 0.56)',
  'rgba(0, 0, 0, 0.59)',
] as const;

/** Darkens an image at the top and bottom, behind the white text. A gradient, since inner shadows need Android 10. */
export const GradientOverlay = () => (
  <LinearGradient colors={COLORS} pointerEvents="none" style={StyleSheet.absoluteFill} />
);
