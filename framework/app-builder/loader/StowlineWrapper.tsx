import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { AnchorsContext } from '../components/anchors';
import { useCart } from '../integrations/cart/cartHooks';
import { useProductInstance } from '../integrations/product/productHooks';
import { EMPTY_ENTITY_STATE, selectAllEntities } from '../store/entities';
import { StoreProvider, useGlobalStore } from '../store/hooks';
import { productUpdatesActionCreator } from '../zones/shared/useProductUpdates';
import { createPageStore } from './createPageStore';
import { type ApplyUpdates, findPageShop } from './pageShop';

/** Keeps the bag on a page the same as the app's own bag, which also changes elsewhere. */
function FollowBag() {
  const bag = useCart().getCartInstance();
  const read = useEffectEvent(() => {
    if (bag?.isOnShow) bag.followCart();
  });
  useEffect(() => findPageShop()?.onBagChange(() => read()), []);
  return null;
}

/** Applies the shop's updates to the products on a page. A choice stays until it sells out. */
function FollowProducts() {
  const { dispatch } = useGlobalStore();
  const products = useProductInstance({})?.products ?? EMPTY_ENTITY_STATE;
  const follow = useEffectEvent((applyUpdates: ApplyUpdates) => {
    const changed = selectAllEntities(products).filter(({ product }) => applyUpdates(product) !== product);
    dispatch(productUpdatesActionCreator.create(applyUpdates));
    for (const { actionCreators, options, product, selectedVariant } of changed) {
      const { variants = [] } = applyUpdates(product).payload ?? {};
      const isSoldOut = variants.some(
        ({ available, id }) => id === selectedVariant?.id && available === false,
      );
      const values = selectAllEntities(options).flatMap((option) => option.values);
      const chosen = values.find(({ isSelected }) => isSelected);
      const keepsChoice = chosen && !isSoldOut && variants.length !== 1;
      const { resetOptions, selectOption } = actionCreators;
      dispatch(keepsChoice ? selectOption.create(chosen.optionId, chosen.value) : resetOptions.create());
    }
  });
  useEffect(() => findPageShop()?.onProductUpdates((applyUpdates) => follow(applyUpdates)), []);
  return null;
}

let count = 0;

/** Gives a page a store of its own. Each time this component is drawn, the page begins again with a new store. */
export function StowlineWrapper({ children }: PropsWithChildren) {
  'use no memo';
  count += 1;
  return (
    <StoreProvider key={count} store={createPageStore(findPageShop()?.open())}>
      <FollowBag />
      <FollowProducts />
      <AnchorsContext value={new Map()}>{children}</AnchorsContext>
    </StoreProvider>
  );
}
