import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';

/** One item of a list, with a bullet in the look of its text. All rows of the text begin at the same place. */
export const BulletLine = ({ children, ...look }: PropsWithChildren<Pick<TextProps, 'type'>>) => (
  <View style={styles.row}>
    <Text aria-hidden {...look}>
      •
    </Text>
    <View style={styles.rest}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ row: { columnGap: 8, flexDirection: 'row' }, rest: { flex: 1 } });
