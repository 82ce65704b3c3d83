import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';

connectApp();

test("a shopper's own product is added to the wishlist and removed again", async () => {
  const { useWishlist } = await import('./useWishlist');
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens' });
  const wishlist = runHook(() => useWishlist({ product: products[0] }));
  await wishlist.until(({ isInWishlist }) => isInWishlist === false);
  await wishlist.getCurrent().setInWishlist('add');
  await wishlist.until(({ isInWishlist, setInWishlistIsPending }) => isInWishlist && !setInWishlistIsPending);
  await wishlist.getCurrent().setInWishlist('remove');
  await wishlist.until(({ isInWishlist }) => isInWishlist === false);
  wishlist.close();
});
