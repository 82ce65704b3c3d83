import { localSettings } from '@config/local';
import { createHttpClient } from '@framework/http/createHttpClient';
import { createGraphQLClient } from '@framework/storefront-api/graphQLClient';
import { STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import * as dataSource from '@offered/framework/commerce-datasource/operations/operations';
import * as integration from '@offered/framework/commerce-integration/operations/operations';
import { connectServices } from '@services/testing/connectServices';

const services = connectServices();
let client: ReturnType<typeof createGraphQLClient>;
beforeAll(async () => {
  const http = createHttpClient({ headers: { [STOREFRONT_TOKEN_HEADER]: localSettings(0).SHOP_TOKEN_US } });
  client = createGraphQLClient(`${services.getUrl('shop-us')}/api/2026-04/graphql.json`, http);
});

/** Values for all variables; each operation takes those that it declares. */
const flags = {
  country: 'US',
  language: 'EN',
  metafieldsIdentifiers: [{ namespace: 'my_fields', key: 'color' }],
  includeInventory: false,
  includeProductTags: true,
  includeStoreAvailability: false,
  includeCustomerTags: false,
  includeSellingPlans: false,
  includeProductMetadata: false,
  includeProductOptions: false,
  includeProductVariants: false,
};
const COLLECTION = 'mens-boots';

test('both sets of operations read a collection', async () => {
  const page = { handle: COLLECTION, first: 2, sortKey: 'PRICE', ...flags } as const;
  const { collection: plain } = await dataSource.getSdk(client).productIndex(page);
  const { collection: filtered } = await integration
    .getSdk(client)
    .productIndex({ ...page, filters: [{ productType: 'Boots' }] });
  const product = plain?.products.edges[0]?.node;
  expect(plain?.products.edges).toHaveLength(2);
  expect(product).toMatchObject({ tags: expect.any(Array), images: { edges: [expect.any(Object)] } });
  expect(product).not.toHaveProperty('variants');
  expect(product).not.toHaveProperty('totalInventory');
  expect(filtered?.products.filters.length).toBeGreaterThan(0);
});

test('a product that was found by its handle can be added to a new cart', async () => {
  const sdk = integration.getSdk(client);
  const searchResult = await sdk.search({ query: 'boots', first: 10, ...flags });
  const handle = searchResult.products.edges[0]?.node.handle;
  const { product } = await sdk.product({ handle, ...flags });
  const variant = product?.variants.edges.find(({ node }) => node.availableForSale)?.node;
  expect(variant).toMatchObject({ priceV2: { currencyCode: 'USD' }, swatch3x: { uri: expect.any(String) } });

  const lines = [{ merchandiseId: variant?.id ?? '', quantity: 1 }];
  const { data, headers } = await dataSource
    .getSdk(client)
    .cartApiObjectCreate({ input: { lines }, ...flags });
  expect(data.cartCreate).toMatchObject({
    userErrors: [],
    cart: {
      lines: { edges: [{ node: { quantity: 1, merchandise: { id: variant?.id, product: { handle } } } }] },
    },
  });
  expect(headers['content-type']).toContain('json');
});
