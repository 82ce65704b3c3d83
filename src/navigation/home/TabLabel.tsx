import { StyleSheet, Text } from 'react-native';
import { fonts } from '@/theme/fonts';

/** A tab's name, below its icon. */
export const TabLabel = ({ children, color }: { children: string; color: string }) => (
  // With larger text the longest name would be cut off, on a narrow phone even with this limit.
  <Text adjustsFontSizeToFit maxFontSizeMultiplier={1.3} numberOfLines={1} style={[styles.label, { color }]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ label: { fontFamily: fonts.secondary, fontSize: 8, fontWeight: '500' } });
