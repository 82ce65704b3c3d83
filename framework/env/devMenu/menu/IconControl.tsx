import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TextIcon } from '../kit';

type Props = { label: string; icon: ComponentProps<typeof TextIcon>['type']; onPress: () => void };

export const IconControl = ({ label, icon, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.control}
    onPress={onPress}
  >
    <TextIcon type={icon} size={28} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ control: { padding: 8 } });
