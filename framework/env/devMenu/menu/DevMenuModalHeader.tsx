import { StyleSheet, View } from 'react-native';
import { Text } from '../kit';
import { palette } from '../kit/theme';
import { useModal, useScreen } from '../menuState';
import { IconControl } from './IconControl';

export function DevMenuModalHeader() {
  const [, setIsOpen] = useModal();
  const [screen, setScreen] = useScreen();
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        {screen ? <IconControl label="Back" icon="arrowLeft" onPress={() => setScreen(undefined)} /> : null}
      </View>
      <Text type="title" numberOfLines={1}>
        {screen?.Component.displayName ?? 'Dev Menu'}
      </Text>
      <View style={[styles.side, styles.end]}>
        <IconControl label="Close menu" icon="close" onPress={() => setIsOpen(false)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderColor: palette.neutralBorder,
  },
  side: { flex: 1, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
});
