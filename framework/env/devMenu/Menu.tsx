import { appVersion, buildNumber, envName } from '@framework/env/env';
import { Pressable } from '@platform/controls/pressable';
import { restartApp } from '@platform/device/restart';
import { useState } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import type { DevMenuProps } from './DevMenu';
import { type DevMenuScreen, defineDevMenuScreen } from './defineDevMenuScreen';
import EnvSwitcher from './EnvSwitcher';
import { Button, palette, Text } from './kit';

const envSwitcher = defineDevMenuScreen('Env Switcher', EnvSwitcher);

/** The badge with the current build, and the menu that it opens. */
export default function Menu({ screens = [], style }: DevMenuProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Stays selected while the menu is closed.
  const [Screen, setScreen] = useState<DevMenuScreen>();
  const select = (screen?: DevMenuScreen) => setScreen(() => screen);
  const close = () => setIsOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Developer menu"
        style={[styles.badge, style]}
        onPress={() => setIsOpen(true)}
      >
        <Text type="overlay">{envName}</Text>
        <Text type="overlay">{`v${appVersion} (${buildNumber})`}</Text>
      </Pressable>
      <Modal visible={isOpen} animationType="slide" onRequestClose={close}>
        <SafeAreaProvider>
          <SafeAreaView style={styles.menu}>
            <View style={styles.header}>
              <View style={styles.side}>
                {Screen && <IconButton label="Back" icon="←" onPress={() => select()} />}
              </View>
              <Text type="title" numberOfLines={1}>
                {Screen?.displayName ?? 'Dev Menu'}
              </Text>
              <View style={[styles.side, styles.end]}>
                <IconButton label="Close menu" icon="⨉" onPress={close} />
              </View>
            </View>
            {Screen ? <Screen /> : <ScreenList screens={[envSwitcher, ...screens]} onSelect={select} />}
            <View style={styles.footer}>
              <Button label="Close" style={styles.button} onPress={close} />
              <Button label="Reload App" style={styles.button} onPress={restartApp} />
            </View>
          </SafeAreaView>
        </SafeAreaProvider>
      </Modal>
    </>
  );
}

type ListProps = { screens: DevMenuScreen[]; onSelect: (screen: DevMenuScreen) => void };

const ScreenList = ({ screens, onSelect }: ListProps) => (
  <ScrollView style={styles.list}>
    {screens.map((screen) => (
      <Pressable
        key={screen.displayName}
        accessibilityRole="button"
        style={styles.row}
        onPress={() => onSelect(screen)}
      >
        <Text>{screen.displayName}</Text>
        <Text style={styles.icon}>→</Text>
      </Pressable>
    ))}
  </ScrollView>
);

type IconButtonProps = { label: string; icon: string; onPress: () => void };

const IconButton = ({ label, icon, onPress }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.iconButton}
    onPress={onPress}
  >
    <Text style={styles.icon}>{icon}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    backgroundColor: palette.overlayBg,
  },
  menu: { flex: 1, backgroundColor: palette.neutralBg },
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
  iconButton: { padding: 8 },
  icon: { width: 28, fontSize: 28, lineHeight: 28, textAlign: 'center' },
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
  footer: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderColor: palette.neutralBorder,
  },
  button: { flex: 1 },
});
