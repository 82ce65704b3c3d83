import { Button, type ButtonProps } from '@framework/ui-kit/Button';
import { images } from '@framework/ui-kit/images/images';
import { Pressable } from '@platform/controls/pressable';
import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View } from 'react-native';

/* The parts of the modals that filter and sort a product list. */

export const DARK_BLUE = '#041E3A';

type HeaderProps = PropsWithChildren<{ closeLabel: string; onClose: () => void }>;

/** The title of a modal, and a button that closes it. */
export const ModalHeader = ({ children, closeLabel, onClose }: HeaderProps) => (
  <View style={styles.header}>
    {children}
    <Pressable
      accessibilityLabel={closeLabel}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={() => onClose()}
      style={styles.close}
    >
      <Image source={images.close} />
    </Pressable>
  </View>
);

/** Applies what is selected in a modal. */
export const ApplyButton = ({ style, titleStyle, ...button }: ButtonProps) => (
  <Button
    {...button}
    color={DARK_BLUE}
    size="large"
    style={[styles.apply, style]}
    titleColor="#fff"
    titleStyle={[styles.applyText, titleStyle]}
  />
);

export const modalStyles = StyleSheet.create({
  modal: { backgroundColor: '#fff', flex: 1 },
  title: { color: '#000', fontSize: 18, fontWeight: 'bold' },
});

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    borderBottomColor: '#eee',
    borderBottomWidth: 1,
    height: 64,
    justifyContent: 'center',
  },
  close: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 60,
  },
  apply: { borderRadius: 100, marginHorizontal: 20, marginVertical: 15 },
  applyText: { fontSize: 18, fontWeight: '500' },
});
