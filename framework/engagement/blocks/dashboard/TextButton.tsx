import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Props = {
  label: string;
  labelStyle: StyleProp<TextStyle>;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A text button of the dashboard. */
export const TextButton = ({ label, labelStyle, onPress, style }: Props) => (
  <Pressable accessibilityRole="button" activeOpacity={0.8} hitSlop={8} onPress={onPress} style={style}>
    <Text style={[styles.label, labelStyle]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({ label: { fontSize: 14 } });
