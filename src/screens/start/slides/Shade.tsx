import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** The color behind the gate until a slide has its image. */
export const BACKGROUND = '#dad4cf';

/** The shade from top to bottom, with a color at each tenth of the height. */
const COLOURS = [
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

/** Darkens an image towards its top and bottom, where the white texts stand. Inner shadows need Android 10. */
export const Shade = () => (
  <LinearGradient colors={COLOURS} pointerEvents="none" style={StyleSheet.absoluteFill} />
);
