import { Pressable } from '@platform/controls/pressable';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TextIcon } from '../kit';

type Props = { label: string; icon: ComponentProps<typeof TextIcon>['type']; onPress: () => void };

export const IconControl = ({ label, icon, onPress }: Props) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} style={styles.control} onPress={onPress}>
    <TextIcon type={icon} size={28} />
  </Pressable>
);

const styles = StyleSheet.create({ control: { padding: 8 } });
