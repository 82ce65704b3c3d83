import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';

/** A list item with a bullet in the style of its text. Wrapped lines are aligned with the first. */
export const BulletLine = ({ children, ...textProps }: PropsWithChildren<Pick<TextProps, 'type'>>) => (
  <View style={styles.row}>
    <Text aria-hidden {...textProps}>
      •
    </Text>
    <View style={styles.rest}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ row: { columnGap: 8, flexDirection: 'row' }, rest: { flex: 1 } });
