import { useState } from 'react';
import { ScrollView } from 'react-native';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { useShopifyProductQuery } from '@/commerce/products/queries/productQuery';
import { ProductNotFoundError } from '@/commerce/storefront/shop';
import { Announcement } from '@/components/ui/Announcement';
import { Divider } from '@/components/ui/Divider';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import { TryAgain } from '@/navigation/page/TryAgain';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { AddVariantButton } from '@/screens/product/addToBag/AddVariantButton';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { ProductSizes } from './ProductSizes';
import { findSelectedVariant } from './productOptions';

type SelectionProps = {
  product: CorlaProduct;
  /** The size that is selected when the sheet opens. */
  selectedVariantId?: string;
  /** Called with undefined while the selection is incomplete. */
  onSelect?: (variantId: string | undefined) => void;
  /** Called after an addition. By default, the sheet confirms it itself. */
  onAdded?: (variantId: string) => void;
};

type Props = SelectionProps & { isOpen: boolean; onClose: () => void };

/** The sizes of a product, with a button that adds the selected one to the bag. */
export const SelectSizeModal = ({ isOpen, onClose, ...selection }: Props) => (
  <Sheet
    closeLabel="Close the modal!"
    isOpen={isOpen}
    onClose={onClose}
    style={{ gap: 20, padding: 20 }}
    title={selection.product.title}
  >
    <SizeSelection {...selection} />
  </Sheet>
);

function SizeSelection({ product, selectedVariantId, onSelect, onAdded }: SelectionProps) {
  const isPartial = product.type === PRODUCT_TYPE.REDUCED;
  const { data, error, refetch } = useShopifyProductQuery({
    enabled: isPartial,
    productId: product.slug || product.id,
  });
  const [pickedId, setPickedId] = useState(selectedVariantId);
  const [addedId, setAddedId] = useState<string>();
  const fullProduct = (isPartial && data) || product;
  const selectedId = findSelectedVariant(fullProduct, pickedId)?.id;
  const variantId = getSingleSizeVariantId(fullProduct) ?? selectedId;
  if (isPartial && !data && error) {
    if (!(error instanceof ProductNotFoundError)) return <TryAgain onPress={refetch} />;
    return <Text type="proxima-regular-xs">{i18n.string(keys.pdp.notAvailable2)}</Text>;
  }
  return (
    <>
      <ScrollView style={{ flexGrow: 0, flexShrink: 1 }}>
        <ProductSizes
          product={fullProduct}
          selectedVariantId={selectedId}
          setSelectedVariantId={(id) => {
            setPickedId(id);
            onSelect?.(id);
          }}
        />
      </ScrollView>
      <Divider />
      {addedId !== undefined && addedId === variantId && (
        <Announcement>
          <Text textAlign="center" type="proxima-regular-xs">
            {i18n.string(keys.pdp.itemAddedToYourBag)}
          </Text>
        </Announcement>
      )}
      <ProductPrice product={fullProduct} variantId={variantId} />
      <AddVariantButton onAdded={onAdded ?? setAddedId} product={fullProduct} variantId={variantId} />
    </>
  );
}
