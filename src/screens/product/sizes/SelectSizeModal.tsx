import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { Divider } from '@/components/ui/Divider/Divider';
import { Sheet } from '@/components/ui/Sheet/Sheet';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { BagButton } from '@/screens/product/addToBag/BagButton';
import { ProductSizes } from './ProductSizes';

type Props = {
  isOpen: boolean;
  product: CorlaProduct;
  selectedVariantId?: string;
  setSelectedVariantId: (variantId: string) => void;
  handleClose: () => void;
  /** The sheet stays open after an addition, unless this closes it. */
  onAddedToBagSuccess?: () => Promise<void>;
};

/** The sizes of a product, and a button that puts the chosen one into the bag. */
export function SelectSizeModal({
  isOpen,
  product,
  selectedVariantId,
  setSelectedVariantId,
  handleClose,
  onAddedToBagSuccess,
}: Props) {
  const { data } = useShopifyProductQuery({
    enabled: isOpen && product.type === PRODUCT_TYPE.REDUCED,
    productId: product.slug || product.id,
  });
  const fullProduct = product.type === PRODUCT_TYPE.REDUCED ? (data ?? product) : product;
  return (
    <Sheet
      closeLabel="Close the modal!"
      isOpen={isOpen}
      onClose={handleClose}
      style={{ gap: 20, padding: 20 }}
    >
      <ProductSizes
        product={fullProduct}
        selectedVariantId={selectedVariantId}
        setSelectedVariantId={setSelectedVariantId}
      />
      <Divider />
      <BagButton
        onAdded={onAddedToBagSuccess}
        product={fullProduct}
        variantId={getSingleSizeVariantId(fullProduct) ?? selectedVariantId}
      />
    </Sheet>
  );
}
