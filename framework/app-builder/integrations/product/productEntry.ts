import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { type Behavior, reduceOn } from '../domain/behavior';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import { createInitialSelection, type ProductSelection, selectOptionValue } from './optionSelection';
import type { Product, ProductImplementation } from './ProductImplementation';

type ProductArguments = { instanceId: string; productId: string; instance: ProductImplementation };

const action = createActionFactory(({ instanceId, productId }: ProductArguments) => ({
  instanceId,
  productId,
}));

const actions = {
  fetchProduct: action('product:data:fetchProduct', (product) => [product] as const),
  selectOption: action('product:data:selectOption', (product, optionId: string, optionValue: string) => ({
    ...product,
    optionId,
    optionValue,
  })),
  resetOptions: action('product:data:resetOptions', (product) => [product] as const),
};

/** A product that a component has requested, with the options that the shopper has selected. */
export type ProductDataEntry = ProductSelection & {
  readonly productId: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly product: AsyncState<Product | undefined>;
};

export const createProductDataInitialState = (product: ProductArguments): ProductDataEntry => ({
  productId: product.productId,
  actionCreators: bindActions(actions, product),
  product: createIdleState(undefined),
  options: EMPTY_ENTITY_STATE,
});

const product = asyncValue({
  actionKey: 'product:data:product.async',
  lens: createLens<ProductDataEntry>().extendWithPath('product'),
});

export const productBehaviors: readonly Behavior<ProductDataEntry>[] = [
  product.stateUpdates,
  product.fetchOn(actions.fetchProduct, ([{ instance, productId }]) =>
    instance.fetchProduct({ id: productId }),
  ),
  reduceOn(
    product.succeeded,
    (fetched) => (entry) => (fetched ? { ...entry, ...createInitialSelection(fetched) } : entry),
  ),
  reduceOn(actions.resetOptions, () => (entry) => {
    const fetched = entry.product.payload;
    return fetched ? { ...entry, ...createInitialSelection(fetched) } : entry;
  }),
  reduceOn(actions.selectOption, (selected) => (entry) => {
    const fetched = entry.product.payload;
    if (!fetched?.variants) return entry;
    return { ...entry, ...selectOptionValue(fetched, fetched.variants, entry.options, selected) };
  }),
];
