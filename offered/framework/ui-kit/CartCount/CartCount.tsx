import { color } from '@framework/ui-kit/style/palette';
import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

type Props = {
  count: number;
  textPosition?: keyof typeof positions;
  cartImage?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  cartImageStyle?: StyleProp<ImageStyle>;
  /** The style of the badge and its number. */
  textStyle?: StyleProp<TextStyle>;
};

/** The bag's icon with the number of products in it. */
export function CartCount({
  cartImage = images.cart,
  cartImageStyle,
  count,
  style,
  textPosition = 'center',
  textStyle,
}: Props) {
  const label = `${kitI18n.number(count)} ${kitI18n.string(translationKeys.tarvik.cart.itemsInCart)}`;
  return (
    <View accessibilityLabel={label} accessible style={[styles.box, style]}>
      <Image
        accessibilityLabel={label}
        accessibilityRole="image"
        resizeMode="contain"
        source={cartImage}
        style={[styles.image, cartImageStyle]}
      />
      {count !== 0 && (
        <Text
          allowFontScaling={false}
          aria-hidden
          numberOfLines={1}
          style={[styles.badge, positions[textPosition], textStyle]}
        >
          {count}
        </Text>
      )}
    </View>
  );
}

const positions = StyleSheet.create({
  center: { alignSelf: 'center', marginTop: 8 },
  topLeft: { left: 0, top: 0 },
  topRight: { right: 0, top: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
});

const styles = StyleSheet.create({
  badge: {
    backgroundColor: color.red,
    borderRadius: 7,
    color: color.white,
    fontSize: 10,
    height: 14,
    lineHeight: 14,
    // A three-digit number needs more space than a circle has.
    minWidth: 14,
    overflow: 'hidden',
    paddingHorizontal: 1,
    position: 'absolute',
    textAlign: 'center',
  },
  box: { height: 33, padding: 4, width: 33 },
  image: { height: 25, width: 25 },
});
