import type { RegionCode } from '@framework/env/config';
import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import { CartIdMixin } from '../CartIdMixin';
import { ShopifyDataSource } from '../ShopifyDataSource';
import { CartApiMixin } from './CartApiMixin';

const services = connectServices();
const CartSource = CartApiMixin(CartIdMixin(ShopifyDataSource));

const createSource = (region: RegionCode) =>
  new CartSource({
    ...connectStorefront(services, region),
    country: region,
    language: region === 'JP' ? 'JA' : 'EN',
    extraAccessScopes: ['unauthenticated_read_product_tags'],
    productIndexExpansion: ['tags'],
  });

describe('a cart', () => {
  test.each([
    ['US', 'USD'],
    ['JP', 'JPY'],
  ] as const)(
    'in %s survives a restart and the refusal of an unavailable product',
    async (region, currency) => {
      const consoleError = jest.spyOn(console, 'error').mockImplementation();
      const source = createSource(region);
      expect(await source.fetchCart()).toEqual({ items: [] });
      const { products } = await source.fetchProductIndex({ limit: 250 });
      const getVariant = async (isMatch: (product: LegacyProduct) => boolean | undefined) => {
        const { handle } = products.find((product) => product.available && isMatch(product)) ?? {};
        const { variants } = await source.fetchProduct(handle ?? '');
        return variants?.find(({ available }) => available)?.id ?? '';
      };
      const limited = await getVariant(({ tags }) => tags?.includes('limit-quantity'));
      const unlimited = await getVariant(({ tags }) => !tags?.some((tag) => tag.startsWith('limit')));

      await source.addToCart(unlimited);
      const { id } = await source.addToCart(limited);
      await expect(source.addToCart(limited)).rejects.toMatchObject({
        message: 'Unable to add to cart',
        data: [{ code: 'INVALID', message: expect.stringContaining('quantity limit') }],
      });
      expect(consoleError).toHaveBeenCalledWith(
        'CartApiMixin error:',
        'Unable to add to cart',
        expect.any(String),
      );
      const unavailable = source.addToCart('gid://shopify/ProductVariant/1');
      await expect(unavailable).rejects.toThrow('Unable to add to cart');

      const bag = await createSource(region).fetchCart();
      expect(bag).toMatchObject({ id, itemCount: 2, total: { currencyCode: currency } });
      const line = bag.items.find(({ productId }) => productId === unlimited)?.itemId ?? '';
      expect(await source.updateCartItemQty(line, 2)).toMatchObject({ itemCount: 3 });
      expect(await source.removeCartItem(line)).toMatchObject({ itemCount: 1 });
      consoleError.mockRestore();
    },
  );

  test('is replaced by a new one with the same line if the storefront no longer has it', async () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    const source = createSource('US');
    const { variants = [] } = await source.fetchProduct('field-high-ecru');
    const variant = variants.find(({ available }) => available)?.id ?? '';
    await source.setCartId('gid://shopify/Cart/none');
    expect(await source.fetchCart()).toEqual({ items: [] });
    const { id, items } = await source.addToCart(variant, 2);
    expect(items).toMatchObject([{ productId: variant, quantity: 2 }]);
    expect(await createSource('US').getCartId(false)).toBe(id);
    consoleError.mockRestore();
  });

  test('keeps several discount codes', async () => {
    const source = createSource('US');
    await expect(source.applyPromo('ONE')).rejects.toThrow('Unable to apply promo code');
    const { variants = [] } = await source.fetchProduct('field-high-ecru');
    await source.addToCart(variants.find(({ available }) => available)?.id ?? '');
    await source.applyPromo('ONE');
    expect((await source.applyPromo('WELCOME10')).promos).toEqual([
      { id: 'ONE', code: 'ONE', valid: false },
      { id: 'WELCOME10', code: 'WELCOME10', valid: true },
    ]);
    expect((await source.removePromo('ONE')).promos).toMatchObject([{ code: 'WELCOME10' }]);
  });

  test('cannot be paid in the app', async () => {
    const source = createSource('US');
    await expect(source.submitOrder('x')).rejects.toThrow('Unsupported. Only WebView checkout is supported.');
    await expect(source.updateOrder('x')).rejects.toBe('Unsupported. Only WebView checkout is supported.');
  });
});
