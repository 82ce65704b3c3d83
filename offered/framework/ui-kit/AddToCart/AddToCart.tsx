import type { LegacyVariant } from '@framework/shop-records/legacyRecords';
import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { Stepper, type StepperProps } from '@offered/framework/ui-kit/Stepper/Stepper';
import type { SwatchProps } from '@offered/framework/ui-kit/Swatches/Swatch';
import { Swatches, type SwatchesProps } from '@offered/framework/ui-kit/Swatches/Swatches';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { padding } from '../style';
import { useVariant, type VariantSource } from './useVariant';

type CommerceDataSource = { addToCart: (variantId: string, quantity: number) => Promise<unknown> };

type Props = {
  product: VariantSource & {
    options?: readonly { id: string; name: string; values: readonly SwatchProps[] }[];
  };
  commerceDataSource: CommerceDataSource;
  /** The variant to add, regardless of the shopper's selection, which `onChangeOption` reports. */
  defaultVariantId?: string;
  /** Receives the promise of each press on the button, and must handle its rejection. */
  onAddToCart?: (result: Promise<unknown>) => void;
  onChangeOption?: (optionId: string, value: string, variant?: LegacyVariant) => void;
  renderStepper?: (changeQty: (quantity: number) => void) => ReactNode;
  stepperProps?: StepperProps;
  renderButton?: (addToCart: () => void) => ReactNode;
  buttonProps?: ButtonProps;
  swatchesProps?: Partial<SwatchesProps>;
  style?: StyleProp<ViewStyle>;
  swatchesStyle?: StyleProp<ViewStyle>;
  actionBarStyle?: StyleProp<ViewStyle>;
  stepperStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

const { cart } = translationKeys.tarvik;

async function add(source: CommerceDataSource, quantity: number, variantId?: string): Promise<unknown> {
  if (!quantity || !variantId) throw new Error(kitI18n.string(cart.error));
  return source.addToCart(variantId, quantity);
}

/** Lets the shopper select a product's options and quantity, and adds the variant to the bag. */
export function AddToCart({
  commerceDataSource,
  defaultVariantId,
  onAddToCart,
  product,
  stepperProps,
  ...props
}: Props) {
  const [selectedQuantity, changeQty] = useState(1);
  // The displayed quantity: the stepper's count, if the caller sets one.
  const quantity = stepperProps?.count || selectedQuantity;
  const { chooseOption, optionValues, variantId } = useVariant(product, defaultVariantId);

  const addToCart = () => {
    const result = add(commerceDataSource, quantity, variantId);
    if (onAddToCart) onAddToCart(result);
    else result.catch(console.warn);
  };
  const updateOption = (optionId: string, value: string) => {
    const variant = chooseOption(optionId, value);
    props.onChangeOption?.(optionId, value, variant);
  };
  return (
    <View style={props.style}>
      {product.options && (
        // The key resets the swatches when another product is shown.
        <View key={product.id} style={[styles.swatches, props.swatchesStyle]}>
          {product.options.map(({ id, name, values }) => (
            <Swatches
              defaultValue={optionValues.find((selected) => selected.name === id)?.value}
              items={values}
              key={id}
              onChangeSwatch={(value) => updateOption(id, value)}
              title={name}
              {...props.swatchesProps}
            />
          ))}
        </View>
      )}
      <View style={[styles.actionBar, props.actionBarStyle]}>
        <View style={[styles.cell, props.stepperStyle]}>
          {props.renderStepper ? (
            props.renderStepper(changeQty)
          ) : (
            <Stepper
              {...stepperProps}
              count={quantity}
              onChange={(count) => {
                changeQty(count);
                stepperProps?.onChange?.(count);
              }}
            />
          )}
        </View>
        <View style={[styles.cell, props.buttonStyle]}>
          {props.renderButton ? (
            props.renderButton(addToCart)
          ) : (
            <Button
              onPress={addToCart}
              title={kitI18n.string(cart.actions.add.actionBtn)}
              {...props.buttonProps}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  swatches: { marginBottom: padding.wide, rowGap: padding.base },
  actionBar: { alignItems: 'center', columnGap: padding.wide, flexDirection: 'row' },
  cell: { flex: 1 },
});
