import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { Portal } from '@/navigation/home/Portal';
import { createStyles, useStyles } from '@/theme/styles';
import { createOverlayModals, type Modals, type OverlayEntry } from './overlayModals';

const noModals: Modals = { showModal: async () => undefined, dismissAllModals: () => {} };

const OverlayModalContext = createContext(noModals);

/** Returns the functions for modals that cover Home but not the tab bar. Outside of Home, `showModal` shows nothing. */
export const useOverlayModals = (): Modals => useContext(OverlayModalContext);

/** Provides overlay modals to its children. */
export function ModalProvider({ children }: PropsWithChildren) {
  const [entries, setEntries] = useState<readonly OverlayEntry[]>([]);
  const [modals] = useState(() => createOverlayModals(setEntries));
  const topmost = entries.at(-1);
  return (
    <OverlayModalContext value={modals}>
      {children}
      {entries.map((entry) => (
        <Portal key={entry.id}>
          <OverlayLayer {...entry} isTopmost={entry === topmost} />
        </Portal>
      ))}
    </OverlayModalContext>
  );
}

function OverlayLayer({ Component, props, isTopmost }: OverlayEntry & { isTopmost: boolean }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <Pressable
        accessibilityLabel={i18n.string(keys.accessibility.closeBtn)}
        accessibilityRole="button"
        activeOpacity={1}
        onPress={() => props.reject()}
        pointerEvents={isTopmost ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
        testID="overlay-backdrop"
      />
      <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.area]}>
        <SafeAreaView style={styles.container}>
          <Component {...props} />
        </SafeAreaView>
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ black, systemBackgroundPrimary }) => ({
  backdrop: { backgroundColor: black, opacity: 0.5 },
  area: { justifyContent: 'flex-end' },
  container: { backgroundColor: systemBackgroundPrimary },
}));
