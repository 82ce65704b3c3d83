import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { ProductEntry } from '@framework/app-builder/integrations/product/createProductInstance';
import { createProductState, SelectedProductContext } from '@framework/app-builder/repeaters/selectedProduct';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import type { CommerceVariant } from '@framework/shop-records/CommerceProduct';
import { useEffect } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

// The tags by which expressions find the product. The second one is always "success", since the value itself contains
// the product's state.
const TAGS = ['ProductZoneV2', 'success'];

type ProductIds = { instanceId?: string; productId?: string };

/** Returns the value that expressions inside the zone can read. */
function getPublishedValue({ product: { payload }, ...data }: ProductEntry) {
  const { fetchProduct, images, originalPrice, price, resetOptions, selectedVariant, selectOption, title } =
    data;
  return {
    product: payload,
    options: Object.fromEntries(
      data.options.flatMap((option) => [option.alias ?? option.id, option.id].map((name) => [name, option])),
    ),
    rawResponse: payload && 'rawResponse' in payload ? payload.rawResponse : undefined,
    selectedVariant,
    title,
    images,
    price,
    originalPrice,
    fetchProduct,
    selectOption,
    resetOptions,
  };
}

/** The number of zones that show each product, by the function that resets its options. */
const zoneCounts = new WeakMap<object, number>();

/**
 * Resets the selected options once no zone shows the product. They are kept until then, since a size may be selected in
 * a section of the page that is then hidden.
 */
function useResetOptions(reset: ProductEntry['resetOptions'] | undefined): void {
  useEffect(() => {
    if (!reset) return;
    const getCount = () => zoneCounts.get(reset) ?? 0;
    zoneCounts.set(reset, getCount() + 1);
    return () => {
      zoneCounts.set(reset, getCount() - 1);
      // Another zone of the product may replace this one, and mounts only after this one has unmounted.
      queueMicrotask(() => getCount() === 0 && reset());
    };
  }, [reset]);
}

/** Returns the selected size in the form in which `ProductZone` stores it, for the triggers of that zone. */
const describeSelection = (variant: CommerceVariant) => ({
  selectedOptions: Object.fromEntries(
    Object.entries(variant.optionValues).map(([id, { value }]) => [id, value]),
  ),
  selectedVariants: [variant],
});

/** Shows a product, with the options that the shopper has selected. */
function BaseProductZoneV2({ children, instanceId, productId, ...view }: CommonProps & ProductIds) {
  const instance = useInstance('product', instanceId);
  const data = productId ? findRecord(instance?.products, productId) : undefined;
  useLoadedEntry({
    id: productId,
    value: data?.product,
    add: instance && productId ? () => instance.addProductData(productId) : undefined,
    fetch: () => data?.fetchProduct(),
  });
  useResetOptions(data?.resetOptions);

  const { product: { payload } = {}, selectedVariant } = data ?? {};
  const selectedProduct = {
    ...createProductState({ id: productId, ...payload }),
    ...(selectedVariant && describeSelection(selectedVariant)),
  };
  const getProduct = () => selectedProduct;
  return (
    <AnchorView {...view}>
      {/* The triggers of a product act on this one, never on an outer one. */}
      <SelectedProductContext value={{ getProduct, getAddition: getProduct }}>
        <ExpressionDataProvider tags={TAGS} value={{ productId, ...(data && getPublishedValue(data)) }}>
          {getChildrenWithLoadingState(children, productId ? (data?.product.status ?? 'loading') : 'failure')}
        </ExpressionDataProvider>
      </SelectedProductContext>
    </AnchorView>
  );
}

export const ProductZoneV2 = bindComponent(BaseProductZoneV2, { productId: 'text' });
