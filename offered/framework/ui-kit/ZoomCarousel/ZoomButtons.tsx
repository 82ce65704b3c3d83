import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import type { PropsWithChildren, ReactNode } from 'react';
import { Image, StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const { close, fullscreen } = translationKeys.tarvik.zoomCarousel.actions;

export type OpenButtonProps = {
  openZoom: () => void;
  hideZoomButton?: boolean;
  renderZoomButton?: (openZoom: () => void) => ReactNode;
  zoomButtonStyle?: StyleProp<ViewStyle>;
};

export function OpenButton({ hideZoomButton, openZoom, renderZoomButton, zoomButtonStyle }: OpenButtonProps) {
  if (hideZoomButton) return null;
  return (
    <FloatingButton
      label={kitI18n.string(fullscreen.actionBtn)}
      onPress={openZoom}
      render={renderZoomButton}
      style={[styles.open, zoomButtonStyle]}
    >
      <Image source={images.search} style={styles.icon} />
    </FloatingButton>
  );
}

export type CloseButtonProps = {
  closeZoom: () => void;
  renderCloseButton?: (closeZoom: () => void) => ReactNode;
  closeButtonStyle?: StyleProp<ViewStyle>;
};

export function CloseButton({ closeButtonStyle, closeZoom, renderCloseButton }: CloseButtonProps) {
  return (
    <FloatingButton
      label={kitI18n.string(close.actionBtn)}
      onPress={closeZoom}
      render={renderCloseButton}
      style={[styles.close, closeButtonStyle]}
    >
      <View style={styles.cross}>
        <View style={[styles.bar, { transform: [{ rotate: '45deg' }] }]} />
        <View style={[styles.bar, { transform: [{ rotate: '135deg' }] }]} />
      </View>
    </FloatingButton>
  );
}

type FloatingProps = PropsWithChildren<{
  label: string;
  onPress: () => void;
  /** Renders another button instead. */
  render: ((onPress: () => void) => ReactNode) | undefined;
  style: StyleProp<ViewStyle>;
}>;

/** A button that floats over the images. */
function FloatingButton({ children, label, onPress, render, style }: FloatingProps) {
  return (
    <View style={[styles.floating, style]}>
      {render ? (
        render(onPress)
      ) : (
        <Pressable
          accessibilityLabel={label}
          accessibilityRole="button"
          onPress={onPress}
          style={styles.area}
        >
          {children}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The pressable area is larger than the visible button.
  area: { margin: -10, padding: 10 },
  bar: { backgroundColor: '#555', height: 1, position: 'absolute', width: 35 },
  // Never under the phone's status bar, which intercepts presses.
  close: { left: 10, top: Math.max(30, StatusBar.currentHeight ?? 0) },
  cross: { height: 35, justifyContent: 'center', width: 35 },
  icon: { height: 25, opacity: 0.5, width: 25 },
  open: { bottom: 30, right: 50 },
  floating: { position: 'absolute', zIndex: 1 },
});
