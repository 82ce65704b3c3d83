import { images } from '@offered/framework/ui-kit/images/images';
import { Pressable } from '@platform/controls/pressable';
import type { ReactNode } from 'react';
import { type GestureResponderEvent, Image, type ImageSourcePropType, StyleSheet } from 'react-native';

type Props = {
  onFavButtonPress?: (press: GestureResponderEvent) => void;
  favButtonImage?: ImageSourcePropType;
  renderFavButton?: () => ReactNode;
};

/** The button that marks a product as a favorite, in the corner of its parent. */
export function ProductItemFavoriteButton({
  favButtonImage = images.favorite,
  onFavButtonPress,
  renderFavButton,
}: Props) {
  if (renderFavButton) return renderFavButton();
  return onFavButtonPress ? (
    <Pressable
      accessibilityLabel="Toggle Favorite"
      accessibilityRole="button"
      hitSlop={7}
      onPress={onFavButtonPress}
      style={styles.corner}
    >
      <Image resizeMode="contain" source={favButtonImage} style={styles.image} />
    </Pressable>
  ) : null;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 5, top: 5 },
  image: { height: 30, width: 30 },
});
