import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';

type LinkProps = { onPress: () => void; text: string };
type Props = { icon?: ReactNode; links: readonly [LinkProps, LinkProps]; style?: StyleProp<ViewStyle> };

/** Two links to explanations of drawings: the guide, the terms or the customer service. */
export const GuideLinks = ({ icon, links: [first, second], style }: Props) => (
  <View style={[styles.row, style]}>
    {icon}
    <GuideLink {...first} />
    <Divider style={styles.bar} />
    <GuideLink {...second} />
  </View>
);

const GuideLink = ({ onPress, text }: LinkProps) => (
  <Pressable accessibilityRole="link" onPress={onPress} style={styles.link}>
    <Text type="proxima-2xs">{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    columnGap: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
  },
  link: { paddingVertical: 16 },
  bar: { height: 16, width: 1 },
});
