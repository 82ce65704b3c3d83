import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** The area for a form's button, fixed at the bottom of the screen. */
export const ScreenFooter = ({ children }: PropsWithChildren) => (
  <View style={styles.footer}>{children}</View>
);

const styles = StyleSheet.create({ footer: { paddingBottom: 18, paddingHorizontal: 20, paddingTop: 12 } });
