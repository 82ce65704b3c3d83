import { ScrollView } from 'react-native';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { Divider } from '@/components/ui/Divider/Divider';
import { Sheet } from '@/components/ui/Sheet/Sheet';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { BagButton } from '@/screens/product/addToBag/BagButton';
import { ProductSizes } from './ProductSizes';

type ChoiceProps = {
  product: CorlaProduct;
  selectedVariantId?: string;
  setSelectedVariantId: (variantId: string) => void;
  /** The sheet stays open after an addition, unless this closes it. */
  onAddedToBagSuccess?: (variantId: string) => Promise<void>;
};

type Props = ChoiceProps & { isOpen: boolean; handleClose: () => void };

/** The sizes of a product, and a button that puts the chosen one into the bag. */
export const SelectSizeModal = ({ isOpen, handleClose, ...choice }: Props) => (
  <Sheet closeLabel="Close the modal!" isOpen={isOpen} onClose={handleClose} style={{ gap: 20, padding: 20 }}>
    <Choice {...choice} />
  </Sheet>
);

function Choice({ product, selectedVariantId, setSelectedVariantId, onAddedToBagSuccess }: ChoiceProps) {
  const isReduced = product.type === PRODUCT_TYPE.REDUCED;
  const { data } = useShopifyProductQuery({ enabled: isReduced, productId: product.slug || product.id });
  const fullProduct = (isReduced && data) || product;
  return (
    <>
      <ScrollView style={{ flexGrow: 0, flexShrink: 1 }}>
        <ProductSizes
          product={fullProduct}
          selectedVariantId={selectedVariantId}
          setSelectedVariantId={setSelectedVariantId}
        />
      </ScrollView>
      <Divider />
      <BagButton
        onAdded={onAddedToBagSuccess}
        product={fullProduct}
        variantId={getSingleSizeVariantId(fullProduct) ?? selectedVariantId}
      />
    </>
  );
}
