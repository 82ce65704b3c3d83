import type { LegacyCartItem } from '@offered/framework/commerce-datasource/records/LegacyOrder';
import { Stepper } from '@offered/framework/ui-kit/Stepper/Stepper';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CartItemDetails } from './CartItemDetails';
import { findImage, LineImage } from './LineImage';

type UpdateQty = (props: CartItemProps, quantity: number) => Promise<unknown>;
type RemoveItem = (props: CartItemProps) => Promise<unknown>;
type Render = (props: CartItemProps, updateQty?: UpdateQty, removeItem?: RemoveItem) => ReactNode;

/** The handlers and `render…` functions receive all of these props. */
export type CartItemProps = LegacyCartItem & {
  itemText?: string;
  imageHeight?: number;
  imageWidth?: number;
  updateQty?: UpdateQty;
  removeItem?: RemoveItem;
  onImagePress?: (props: CartItemProps) => void;
  /** These two replace the default details and stepper, unless they return nothing. */
  renderDetails?: Render;
  renderStepper?: Render;
  renderRemoveButton?: Render;
  /** Rendered below the remove button. */
  renderPromo?: Render;
  style?: StyleProp<ViewStyle>;
  leftColumnStyle?: StyleProp<ViewStyle>;
  rightColumnStyle?: StyleProp<ViewStyle>;
  quantityRowStyle?: StyleProp<ViewStyle>;
  stepperStyle?: StyleProp<ViewStyle>;
  removeButtonStyle?: StyleProp<ViewStyle>;
  removeButtonTextStyle?: StyleProp<TextStyle>;
};

/** A line item of the bag. The caller changes the quantity and re-renders the item. */
export function CartItem({ imageHeight = 100, imageWidth = 100, ...rest }: CartItemProps) {
  const props = { ...rest, imageHeight, imageWidth };
  const { onImagePress, removeItem, renderRemoveButton, title, updateQty } = props;
  const image = findImage(props.images);
  const renderCustom = (render?: Render) => render?.(props, updateQty, removeItem);
  // A published page may pass the quantity as a string.
  const quantity = Number(props.quantity);
  return (
    <View style={[styles.line, props.style]}>
      {image && (
        <View style={props.leftColumnStyle}>
          <LineImage
            image={image}
            onPress={onImagePress && (() => onImagePress(props))}
            style={{ height: imageHeight, width: imageWidth }}
            title={title}
          />
        </View>
      )}
      <View style={[styles.rightColumn, image && styles.besideImage, props.rightColumnStyle]}>
        {renderCustom(props.renderDetails) || (
          <CartItemDetails
            itemText={props.itemText}
            price={props.price}
            productId={props.productId}
            totalPrice={props.totalPrice}
          />
        )}
        <View style={[styles.quantityRow, props.quantityRowStyle]}>
          {renderCustom(props.renderStepper) || (
            <Stepper
              count={quantity}
              onDecreaseButtonPress={() => updateQty?.(props, Math.max(quantity - 1, 0))}
              onIncreaseButtonPress={() => updateQty?.(props, quantity + 1)}
              stepperStyle={props.stepperStyle}
            />
          )}
          {renderRemoveButton ? (
            renderCustom(renderRemoveButton)
          ) : (
            <Pressable accessibilityRole="button" hitSlop={HIT_SLOP} onPress={() => removeItem?.(props)}>
              <View style={props.removeButtonStyle}>
                <Text style={props.removeButtonTextStyle}>
                  {kitI18n.string(translationKeys.tarvik.cart.actions.remove.actionBtn)}
                </Text>
              </View>
            </Pressable>
          )}
        </View>
        {renderCustom(props.renderPromo)}
      </View>
    </View>
  );
}

/** Extends the press area, at the sides no more than halfway to the stepper. */
const HIT_SLOP = { bottom: 14, left: 7, right: 7, top: 14 };

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  rightColumn: { flex: 1 },
  besideImage: { marginLeft: 10 },
  quantityRow: { alignItems: 'center', columnGap: 15, flexDirection: 'row', marginTop: 10 },
});
