import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { showsPrice } from '@/commerce/products/priceRange';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import type { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { delay } from '@/core/utilities/timing';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/useProductBadge';
import { SelectSizeModal } from '@/screens/product/sizes/SelectSizeModal';
import { AddedToBagModal } from './AddedToBagModal';
import { useBagButton } from './BagButton';

type Props = {
  product: CorlaProduct;
  /** The size selected on the surrounding screen. */
  selectedVariantId?: string;
  /** Whether another color is selected and still loading, so that this one must not be bought. */
  isColorLoading?: boolean;
  buttonType?: CTAButtonTypes;
  style?: StyleProp<ViewStyle>;
  /** Whether the button's label says that a size is missing. */
  promptsForSize?: boolean;
  /** Called when the confirmation closes. */
  onAddToBag?: () => Promise<void>;
};

/** Lets the size sheet close before the confirmation opens. */
const CONFIRMATION_DELAY_MS = 50;

/**
 * Returns the "Add to Bag" button and its sheets, for a missing size and for the confirmation. They are separate, so
 * that the button can be rendered in two places.
 */
export function useAddToBagButton({
  product,
  selectedVariantId,
  isColorLoading,
  buttonType,
  promptsForSize,
  onAddToBag,
  style,
}: Props) {
  const { canAddToCart } = useProductBadge(product);
  const [pickedVariantId, setPickedVariantId] = useState<string>();
  const [isPickerOpen, setPickerOpen] = useState(false);
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  // The shopper may have switched to another color before the item was added.
  const [addedItem, setAddedItem] = useState({ product, variantId: '' });
  const variantId = getSingleSizeVariantId(product) ?? selectedVariantId ?? pickedVariantId;

  const closePicker = () => {
    setPickedVariantId(undefined);
    setPickerOpen(false);
  };
  const showConfirmation = (addedId: string) => {
    setAddedItem({ product, variantId: addedId });
    setConfirmationOpen(true);
  };
  const closePickerAndConfirm = async (addedId: string) => {
    closePicker();
    await delay(CONFIRMATION_DELAY_MS);
    showConfirmation(addedId);
  };
  const closeConfirmation = async () => {
    if (!isConfirmationOpen) return;
    setConfirmationOpen(false);
    await onAddToBag?.();
  };
  const button = useBagButton({
    promptsForSize,
    buttonType,
    isColorLoading,
    onAdded: showConfirmation,
    onSelectSize: () => setPickerOpen(true),
    product,
    style,
    variantId,
  });
  const sheets = (
    <>
      {canAddToCart && (
        <SelectSizeModal
          handleClose={closePicker}
          isOpen={isPickerOpen}
          onAddedToBagSuccess={closePickerAndConfirm}
          product={product}
          selectedVariantId={pickedVariantId}
          setSelectedVariantId={setPickedVariantId}
        />
      )}
      <AddedToBagModal {...addedItem} closeModal={closeConfirmation} modalOpen={isConfirmationOpen} />
    </>
  );
  return { button: <CTAButton {...button} />, sheets };
}

export function AddToBagButton(props: Props) {
  const { button, sheets } = useAddToBagButton(props);
  if (!showsPrice(props.product)) return null;
  return (
    <>
      {button}
      {sheets}
    </>
  );
}
