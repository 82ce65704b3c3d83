import { type ComponentProps, useState } from 'react';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { showsPrice } from '@/commerce/products/priceRange';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { SelectSizeModal } from '@/screens/product/sizes/SelectSizeModal';
import { AddedToBagModal } from './AddedToBagModal';
import { AddVariantButton } from './AddVariantButton';

type Props = Omit<ComponentProps<typeof AddVariantButton>, 'onAdded' | 'onSelectSize' | 'variantId'> & {
  /** The size selected on the surrounding screen. */
  selectedVariantId?: string;
  /** Called when the confirmation closes. */
  onConfirmationClose?: () => void;
};

/** The "Add to Bag" button of a product. Without a selected size, a press opens the sizes. Confirms each addition. */
export function AddToBagButton({ onConfirmationClose, product, selectedVariantId, ...button }: Props) {
  const { canAddToCart } = useProductBadge(product);
  /** The product whose sizes are open. They close when it sells out, or when the shopper selects another color. */
  const [openId, setOpenId] = useState<string>();
  // With its own product, since the shopper may have switched to another color before this one was added.
  const [confirmation, setConfirmation] = useState({ isOpen: false, product, variantId: '' });
  if (!showsPrice(product)) return null;

  const confirm = (variantId: string) => setConfirmation({ isOpen: true, product, variantId });
  const closeConfirmation = () => {
    setConfirmation({ ...confirmation, isOpen: false });
    onConfirmationClose?.();
  };
  return (
    <>
      <AddVariantButton
        {...button}
        onAdded={confirm}
        onSelectSize={() => setOpenId(product.id)}
        product={product}
        variantId={getSingleSizeVariantId(product) ?? selectedVariantId}
      />
      <SelectSizeModal
        isOpen={canAddToCart && openId === product.id}
        onAdded={(variantId) => {
          setOpenId(undefined);
          // Lets this sheet close first.
          setTimeout(() => confirm(variantId), 50);
        }}
        onClose={() => setOpenId(undefined)}
        product={product}
      />
      <AddedToBagModal {...confirmation} onClose={closeConfirmation} />
    </>
  );
}
