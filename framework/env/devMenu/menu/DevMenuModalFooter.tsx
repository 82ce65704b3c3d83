import { restartApp } from '@platform/device/restart';
import { StyleSheet, View } from 'react-native';
import { useDevMenu } from '../DevMenuContext';
import { Button } from '../kit';
import { palette } from '../kit/theme';
import { useModal } from '../menuState';

export function DevMenuModalFooter() {
  const { onRestart } = useDevMenu();
  const [, setIsOpen] = useModal();
  const restart = async () => {
    await onRestart?.();
    restartApp();
  };
  const actions = [
    { label: 'Close', onPress: () => setIsOpen(false) },
    { label: 'Reload App', onPress: () => restart().catch(console.error) },
  ];
  return (
    <View style={styles.footer}>
      {actions.map(({ label, onPress }) => (
        <Button key={label} style={styles.button} onPress={onPress}>
          {label}
        </Button>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderColor: palette.neutralBorder,
  },
  button: { flex: 1 },
});
