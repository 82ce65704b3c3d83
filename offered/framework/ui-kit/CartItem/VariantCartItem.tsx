import { palette } from '@framework/ui-kit/style/palette';
import type { LegacyCartItem } from '@offered/framework/commerce-datasource/records/LegacyOrder';
import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { Stepper, type StepperProps } from '@offered/framework/ui-kit/Stepper/Stepper';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Price } from '../Price';
import { findImage, LineImage } from './LineImage';
import { OutOfStock } from './OutOfStock';
import { findVariant, variantToSelectedOptions } from './variantToSelectedOptions';

export type VariantCartItemProps = LegacyCartItem & {
  onImagePress?: (line: LegacyCartItem) => void;
  onMoveToWishlist?: (line: LegacyCartItem) => void;
  onQtyChange?: (itemId: string, quantity: number) => Promise<unknown>;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  leftColumnStyle?: StyleProp<ViewStyle>;
  rightColumnStyle?: StyleProp<ViewStyle>;
  productImageStyle?: StyleProp<ImageStyle>;
  priceStyle?: StyleProp<TextStyle>;
  salePriceStyle?: StyleProp<TextStyle>;
  originalPriceStyle?: StyleProp<TextStyle>;
  itemDetailLabelStyle?: StyleProp<TextStyle>;
  itemDetailValueStyle?: StyleProp<TextStyle>;
  outOfStockTextStyle?: StyleProp<TextStyle>;
  stepperStyle?: StyleProp<ViewStyle>;
  /** These props override the default ones of the stepper and the button. */
  stepperProps?: StepperProps;
  wishlistButtonProps?: ButtonProps;
};

/** The highest quantity if the storefront does not return the stock. */
const DEFAULT_MAX_QUANTITY = 99;

/** A line item of the bag that lists the selected options of the product. */
export function VariantCartItem({
  itemDetailLabelStyle,
  itemDetailValueStyle,
  leftColumnStyle,
  onImagePress,
  onMoveToWishlist,
  onQtyChange,
  originalPriceStyle,
  outOfStockTextStyle,
  priceStyle,
  productImageStyle,
  rightColumnStyle,
  salePriceStyle,
  stepperProps,
  stepperStyle,
  style,
  titleStyle,
  wishlistButtonProps,
  ...line
}: VariantCartItemProps) {
  const image = findImage(line.images);
  const details = [['SKU#', line.productId], ...variantToSelectedOptions(line)];
  const changeQuantity = async (count: number) => {
    if (!onQtyChange) return;
    try {
      await onQtyChange(line.itemId, count);
    } catch (error) {
      console.log(error);
    }
  };
  return (
    <View style={[styles.container, style]}>
      <Text style={[styles.title, titleStyle]}>{line.title}</Text>
      <View style={styles.columns}>
        <View style={[styles.leftColumn, leftColumnStyle]}>
          {image && (
            <LineImage
              image={image}
              onPress={onImagePress && (() => onImagePress(line))}
              style={[styles.image, productImageStyle]}
              title={line.title}
            />
          )}
          {onMoveToWishlist && (
            <Button
              color="accent"
              onPress={() => onMoveToWishlist(line)}
              title={kitI18n.string(translationKeys.tarvik.cart.moveToWishlist)}
              {...wishlistButtonProps}
              style={[styles.button, wishlistButtonProps?.style]}
              titleStyle={[styles.buttonTitle, wishlistButtonProps?.titleStyle]}
            />
          )}
        </View>
        <View style={[styles.rightColumn, rightColumnStyle]}>
          <View>
            <View style={styles.price}>
              <Price
                originalPrice={line.originalPrice}
                originalPriceStyle={originalPriceStyle}
                price={line.price}
                priceStyle={priceStyle}
                salePriceStyle={salePriceStyle}
              />
            </View>
            {details.map(([label, value]) => (
              <Text key={label} style={styles.detail}>
                <Text style={itemDetailLabelStyle}>{`${label}: `}</Text>
                <Text style={[styles.value, itemDetailValueStyle]}>{value}</Text>
              </Text>
            ))}
            {!findVariant(line)?.available && <OutOfStock textStyle={outOfStockTextStyle} />}
          </View>
          <Stepper
            count={line.quantity}
            countUpperLimit={line.inventory?.stock || DEFAULT_MAX_QUANTITY}
            onChange={changeQuantity}
            stepperStyle={stepperStyle}
            {...stepperProps}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginBottom: 30, marginHorizontal: 10 },
  title: { color: palette.onBackground, fontSize: 17, letterSpacing: 0.5, lineHeight: 24, marginBottom: 15 },
  columns: { flexDirection: 'row' },
  leftColumn: { marginRight: 15, minWidth: 135 },
  image: { height: 155, resizeMode: 'contain', width: 132 },
  button: { marginTop: 7 },
  buttonTitle: { fontSize: 13, fontWeight: '500', letterSpacing: 0.5, lineHeight: 15 },
  rightColumn: {
    alignItems: 'flex-start',
    flex: 1,
    gap: 10,
    justifyContent: 'space-between',
    marginBottom: 45,
  },
  price: { marginBottom: 7 },
  detail: { lineHeight: 20, marginBottom: 2 },
  value: { fontWeight: '500' },
});
