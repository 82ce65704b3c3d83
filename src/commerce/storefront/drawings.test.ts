import { secureStorage } from '@platform/storage/secureStorage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { connectApp } from '@services/testing/connectApp';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { startAttestation } from '@/core/network/appCheck';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { createDrawingCart, fetchDrawingProductsPrices, fetchDrawingProductTags } from './drawingsStore';
import { productsQuery } from './products.documents';
import { openDrawingsClient } from './storeClients';

const services = connectApp();
beforeAll(async () => {
  startCrashReporting();
  await startAttestation();
});

const email = 'entrant@corla.test';
const sellingPlan = 'gid://shopify/SellingPlan/1';

describe.each([
  ['EU', 'FR', 'EUR'],
  ['JP', 'JP', 'JPY'],
] as const)('the drawings store of %s', (region, country, currencyCode) => {
  beforeEach(async () => {
    await secureStorage().set('8', '0123456789abcdef0123456789abcdef');
    await setStorageValues({
      [AsyncStorageKeys.Region]: region,
      [AsyncStorageKeys.CurrencyCountry]: country,
    });
  });

  async function findProduct() {
    const client = await openDrawingsClient();
    const [listed] = (await client.request(productsQuery, { first: 1, metafieldsIdentifiers: [] })).products
      .edges;
    const { id = '', title = '', variants } = listed?.node ?? {};
    return { id, title, variant: variants?.edges[0]?.node.id ?? '' };
  }

  test('creates a cart for an entry, with the attributes that prove it genuine', async () => {
    const { title, variant } = await findProduct();
    const response = await createDrawingCart(email, btoa(variant), title, btoa(sellingPlan));
    expect(response?.cartCreate).toMatchObject({
      cart: { checkoutUrl: expect.stringMatching(/^http.*locale=en/) },
      userErrors: [],
    });
    const request = (await services.getReceivedRequests()).at(-1);
    expect(request?.headers.host).toContain(`drawing-${region.toLowerCase()}`);
    expect(JSON.parse(request?.body ?? '').variables.input).toEqual({
      buyerIdentity: { countryCode: country, email },
      lines: [
        {
          attributes: [
            { key: '_mac_hash', value: expect.stringMatching(/^[0-9a-f]{64}$/) },
            { key: 'email', value: email },
            { key: 'title', value: title },
            { key: '_psdtxavv_yhmkl_e3', value: expect.stringContaining('browser-attestation-token') },
          ],
          merchandiseId: variant,
          quantity: 1,
          sellingPlanId: sellingPlan,
        },
      ],
    });
  });

  test('creates no cart if the salt for these attributes is missing', async () => {
    const { title, variant } = await findProduct();
    await secureStorage().remove('8');
    const { length } = await services.getReceivedRequests();
    expect(await createDrawingCart(email, variant, title)).toBeUndefined();
    expect(await services.getReceivedRequests()).toHaveLength(length);
    await new Promise(setImmediate);
    expect(recordedCalls).toContainEqual(
      expect.objectContaining({
        args: [expect.objectContaining({ tags: expect.objectContaining({ name: 'create-drawing-cart' }) })],
      }),
    );
  });

  test('returns the prices and tags of its products', async () => {
    const { id, variant } = await findProduct();
    const missingId = 'gid://shopify/Product/1';
    expect(await fetchDrawingProductsPrices([missingId, btoa(id)])).toMatchObject({
      [id]: { amount: expect.any(String), currencyCode },
      [variant]: { amount: expect.any(String), currencyCode },
    });
    expect(await fetchDrawingProductTags(id)).toContain('drawing');
    expect(await fetchDrawingProductTags(missingId)).toEqual([]);
  });
});
