import { useEffect, useEffectEvent } from 'react';
import { useCart } from '../integrations/cart/cartHooks';
import { findPageShop } from './pageShop';

/** Keeps the bag that a page shows like the app's own, which changes elsewhere, too. */
export function FollowBag() {
  const bag = useCart().getCartInstance();
  const read = useEffectEvent(() => {
    if (bag && bag.cart.status !== 'idle') bag.followCart();
  });
  useEffect(() => findPageShop()?.onBagChange(() => read()), []);
  return null;
}
