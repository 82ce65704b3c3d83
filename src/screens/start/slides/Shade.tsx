import { useWindowDimensions } from '@platform/layout/windowDimensions';
import { StyleSheet, View } from 'react-native';

/** The colour behind the gate until a slide has its picture. */
export const GROUND = '#dad4cf';

/** Darkens a picture towards its top and bottom, where the white texts stand. */
export function Shade() {
  const { height } = useWindowDimensions();
  const top = `inset 0 ${0.09 * height}px ${0.15 * height}px rgba(0, 0, 0, 0.6)`;
  const bottom = `inset 0 ${-0.49 * height}px ${0.2 * height}px rgba(0, 0, 0, 0.56)`;
  return (
    <View pointerEvents="none" style={styles.window}>
      <View style={[styles.shade, { boxShadow: `${top}, ${bottom}` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // A shadow darkens all four edges: those at the sides stay out of sight.
  shade: { ...StyleSheet.absoluteFill, left: -400, right: -400 },
});
