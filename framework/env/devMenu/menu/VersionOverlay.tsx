import { appVersion, buildNumber, envName } from '@framework/env/env';
import { Pressable } from '@platform/controls/pressable';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '../kit';
import { palette } from '../kit/theme';
import { useModal } from '../menuState';

type Props = {
  location?: 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';
  style?: StyleProp<ViewStyle>;
};

/** The badge with the current build, which opens the developer menu. */
export function VersionOverlay({ location = 'bottomRight', style }: Props) {
  const [, setIsOpen] = useModal();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Developer menu"
      style={[styles.badge, styles[location], style]}
      onPress={() => setIsOpen(true)}
    >
      <Text type="overlay">{envName}</Text>
      <Text type="overlay">{`v${appVersion} (${buildNumber})`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    backgroundColor: palette.overlayBg,
  },
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
});
