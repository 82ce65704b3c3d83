import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { useProduct } from '@framework/app-builder/integrations/product/productHooks';
import { useEntry } from '@framework/app-builder/zones/shared/useEntry';
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import type { CommonProps } from '../commonProps';
import { PartView } from '../PartView';

// The tags by which expressions find the product. The second one is always "success", since the value itself tells the
// product's state.
const TAGS = ['ProductZoneV2', 'success'];

type Selection = { instanceId?: string; productId?: string };
type Instance = ReturnType<ReturnType<typeof useProduct>['getProductInstance']>;
type ProductData = NonNullable<ReturnType<NonNullable<Instance>['getProductData']>>;

/** The value that expressions inside can read. */
function describe({ product: { payload }, ...data }: ProductData) {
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

function ProductProviderV2({ children, instanceId, productId }: PropsWithChildren<Selection>) {
  const instance = useProduct().getProductInstance(instanceId);
  const data = productId ? instance?.getProductData(productId) : undefined;
  useEntry({
    id: productId,
    status: data?.product.status,
    add: instance && productId ? () => instance.addProductData(productId) : undefined,
    fetch: () => data?.fetchProduct(),
  });

  // A shopper who comes back to the product chooses its options again. `resetOptions` is a new function after every
  // action, so the effect must not depend on it.
  const shownId = data?.productId;
  const getReset = useEffectEvent(() => data?.resetOptions);
  useEffect(() => (shownId === undefined ? undefined : getReset()), [shownId]);

  return (
    <SelectiveContextProvider tags={TAGS} value={{ productId, ...(data && describe(data)) }}>
      {getChildrenWithLoadingState(children, productId ? (data?.product.status ?? 'loading') : 'failure')}
    </SelectiveContextProvider>
  );
}

/** Shows a product that the product domain holds, with the shopper's choice of its options. */
const BaseProductZoneV2 = ({ children, instanceId, productId, ...view }: CommonProps & Selection) => (
  <PartView {...view}>
    <ProductProviderV2 instanceId={instanceId} productId={productId}>
      {children}
    </ProductProviderV2>
  </PartView>
);

export const ProductZoneV2 = bindComponent(BaseProductZoneV2, { text: ['productId'] });
