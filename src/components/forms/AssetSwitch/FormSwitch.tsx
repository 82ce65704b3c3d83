import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { AssetSwitch } from './AssetSwitch';

type Props = PropsWithChildren<{
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  color?: string;
}>;

/** A switch with its label. The children, such as the terms that the shopper agrees to, are visible while it is on. */
export function FormSwitch({ children, label, ...props }: Props) {
  const isOpen = props.value && Boolean(children);
  return (
    <View style={[styles.row, isOpen && styles.openRow]}>
      <AssetSwitch label={label} {...props} />
      <View style={styles.content}>
        <Text type="proxima-regular-xs">{label}</Text>
        {isOpen && children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  openRow: { alignItems: 'flex-start' },
  content: { flex: 1, gap: 16 },
});
