import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Stays at the bottom of a screen, as a form's button does, while the rest scrolls. */
export const ScreenFooter = ({ children }: PropsWithChildren) => (
  <View style={styles.footer}>{children}</View>
);

const styles = StyleSheet.create({ footer: { paddingBottom: 18, paddingHorizontal: 20, paddingTop: 12 } });
