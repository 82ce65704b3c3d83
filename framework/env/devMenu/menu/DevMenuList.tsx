import { Pressable } from '@platform/controls/pressable';
import { ScrollView, StyleSheet } from 'react-native';
import { useDevMenu } from '../DevMenuContext';
import { Text, TextIcon } from '../kit';
import { palette } from '../kit/theme';
import { useScreen } from '../menuState';

export function DevMenuList() {
  const { screens } = useDevMenu();
  const [screen, setScreen] = useScreen();
  if (screen) return null;
  return (
    <ScrollView style={styles.list}>
      {screens.map((Component) => (
        <Pressable
          key={Component.displayName}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => setScreen({ Component })}
        >
          <Text>{Component.displayName}</Text>
          <TextIcon type="arrowRight" size={28} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.neutralBorder,
  },
});
