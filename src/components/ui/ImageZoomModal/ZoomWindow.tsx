/*
 * Lays its children over the whole window of a modal that fades in, with a close button above them
 * in a top corner. It keeps no open state: the button and the modal's own close request both only
 * call `onClose`, and the window stays until the caller passes `isOpen` as false. The strip that
 * holds the button lets touches beside it through to the children.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { IconButton } from '@/components/ui/IconButton';
import { Modal } from '@/components/ui/Modal';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

type Props = PropsWithChildren<{ isOpen: boolean; onClose: () => void }>;

/** A window for images that can be enlarged, with a close button over them. */
export function ZoomWindow({ children, isOpen, onClose }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Modal
      accessibilityLabel={i18n.string(keys.accessibility.pdpImage)}
      animationType="fade"
      onRequestClose={onClose}
      visible={isOpen}
    >
      <View style={styles.background}>
        {children}
        <SafeAreaView edges={EDGES} pointerEvents="box-none" style={styles.controls}>
          <IconButton label={i18n.string(keys.accessibility.closeBtn)} onPress={onClose}>
            <View style={styles.disc}>
              <CloseIcon />
            </View>
          </IconButton>
        </SafeAreaView>
      </View>
    </Modal>
  );
}

/**
 * Without the bottom edge, since the strip ends below the button and an inset there would only
 * make it higher.
 */
const EDGES = ['top', 'left', 'right'] as const;

/**
 * In `controls`, `bottom` must follow the spread, as it undoes the stretch to the full height. In
 * `disc`, the margin of -10 cancels the padding of 10, so the disc surrounds the cross without
 * moving it.
 */
const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  background: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  controls: { ...StyleSheet.absoluteFill, alignItems: 'flex-start', bottom: 'auto', padding: 24 },
  // Makes the dark cross visible on any image.
  disc: {
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    borderRadius: 20,
    margin: -10,
    padding: 10,
  },
}));
