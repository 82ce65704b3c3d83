import { useEffect, useEffectEvent } from 'react';
import { useCart } from '../integrations/cart/cartHooks';
import { findPageShop } from './pageShop';

/** Keeps the bag on a page the same as the app's own bag, which also changes elsewhere. */
export function FollowBag() {
  const bag = useCart().getCartInstance();
  const read = useEffectEvent(() => {
    if (bag && bag.cart.status !== 'idle') bag.followCart();
  });
  useEffect(() => findPageShop()?.onBagChange(() => read()), []);
  return null;
}
