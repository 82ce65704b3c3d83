/*
 * Tests the local storefront from outside, over HTTP: GraphQL requests, the size chart, search
 * suggestions and the checkout pages. GraphQL requests go through sendQuery, which picks the token
 * that fits the host unless a test passes another. The cart tests build on this with helpers that
 * create a cart, add lines and find a variant with the stock they need. Some tests change the
 * stock or withdraw a product through setValue. They set the value back to empty at the end,
 * because other tests read the same products.
 */
import { localSettings } from '@config/local';
import { connectServices } from '@services/testing/connectServices';
import { throttled } from './interceptions';

const services = connectServices();

const settings = localSettings(0);
/**
 * The host gives the name of the setting: "shop-us" becomes "SHOP-US" and then "SHOP_TOKEN_US".
 */
const getToken = (host: string): string =>
  Object.entries(settings).find(([name]) => name === host.toUpperCase().replace('-', '_TOKEN_'))?.[1] ?? '';

/**
 * This hides the global Response type in this module. The data is typed as present, although a
 * refused document has none.
 */
type Response<T> = { data: T; errors?: { message: string }[] };

async function sendQuery<T = unknown>(
  query: string,
  variables = {},
  host = 'shop-us',
  token = getToken(host),
): Promise<Response<T>> {
  const response = await services.fetch(`${services.getUrl(host)}/api/2026-04/graphql.json`, {
    method: 'POST',
    headers: { 'X-Shopify-Storefront-Access-Token': token },
    body: JSON.stringify({ query, variables }),
  });
  return response.json();
}

describe('requests', () => {
  test('a field that the schema does not have is refused', async () => {
    // Validation fails before anything is executed, so the response has no data at all, not even
    // null.
    const { data, errors } = await sendQuery('{ product(handle: "x") { title colour } }');
    expect(data).toBeUndefined();
    expect(errors?.[0]?.message).toContain('Cannot query field "colour" on type "Product"');
  });

  test('a field that the local records lack is an error, and not just null', async () => {
    // The product must exist here. Otherwise the query would stop at a null product and never
    // reach the missing field.
    const { errors } = await sendQuery('{ product(handle: "wadden-runner-pine") { category { id } } }');
    expect(errors?.[0]?.message).toContain('no Product.category yet');
  });

  test('each store accepts only its own token', async () => {
    expect(await sendQuery('{ shop { name } }', {}, 'shop-jp', getToken('shop-us'))).toMatchObject({
      errors: [{ extensions: { code: 'UNAUTHORIZED' } }],
    });
    // Without a token argument, sendQuery takes the one of the host, so this is the accepted
    // counterpart of the request above.
    expect(await sendQuery('{ shop { name } }', {}, 'drawing-jp')).toEqual({
      data: { shop: { name: 'Corla Drawings' } },
    });
  });

  test('a throttled request succeeds when it is retried', async () => {
    // The interception applies to one request only, so the second one reaches the store.
    await services.intercept({ ...throttled, times: 1 });
    expect(await sendQuery('{ shop { name } }')).toMatchObject({ errors: [{ message: 'Throttled' }] });
    expect(await sendQuery('{ shop { name } }')).toEqual({ data: { shop: { name: 'Corla' } } });
  });
});

// Country and language act separately: the Japanese shop keeps JPY for a shopper in the US, but
// shows the English title. A language other than Japanese, such as FR, also gets English.
test.each([
  ['shop-us', 'US', 'EN', 'USD', 'Mens Footwear'],
  ['shop-us', 'AU', 'FR', 'AUD', 'Mens Footwear'],
  ['shop-eu', 'SE', 'EN', 'SEK', 'Mens Footwear'],
  ['shop-eu', 'FR', 'EN', 'EUR', 'Mens Footwear'],
  ['shop-jp', 'JP', 'JA', 'JPY', 'メンズ フットウェア'],
  ['shop-jp', 'US', 'EN', 'JPY', 'Mens Footwear'],
])(
  '%s responds to a shopper in %s who reads %s, with prices in %s',
  async (host, country, language, currencyCode, title) => {
    const { data } = await sendQuery(
      `query ($country: CountryCode!, $language: LanguageCode!) @inContext(country: $country, language: $language) {
      collection(handle: "mens-footwear") { title products(first: 1) { nodes { priceRange { minVariantPrice { currencyCode } } } } }
    }`,
      { country, language },
      host,
    );
    expect(data).toEqual({
      collection: { title, products: { nodes: [{ priceRange: { minVariantPrice: { currencyCode } } }] } },
    });
  },
);

describe('a collection', () => {
  type Page = {
    collection: {
      products: { nodes: { id: string }[]; pageInfo: { endCursor: string; hasNextPage: boolean } };
    };
  };
  // For the first page, the cursor is undefined and JSON leaves it out. Products can share a
  // price, so the pages fit together only if ties keep the same order in each request.
  const page = (after?: string) =>
    sendQuery<Page>(
      `query ($after: String) { collection(handle: "mens-boots") {
        products(first: 20, after: $after, sortKey: PRICE) { nodes { id } pageInfo { endCursor hasNextPage } }
      } }`,
      { after },
    );

  test('the pages of a collection contain every product once', async () => {
    const ids: string[] = [];
    let cursor: string | undefined;
    do {
      const { data } = await page(cursor);
      const { nodes, pageInfo } = data.collection.products;
      ids.push(...nodes.map(({ id }) => id));
      cursor = pageInfo.hasNextPage ? pageInfo.endCursor : undefined;
    } while (cursor);
    // One large request gives the list to compare with. It has no sort key, so both lists of ids
    // are sorted before the comparison.
    const { data } = await sendQuery<Page>(
      '{ collection(handle: "mens-boots") { products(first: 250) { nodes { id } } } }',
    );
    expect(ids.toSorted()).toEqual(data.collection.products.nodes.map(({ id }) => id).toSorted());
    // The comparison above would accept a product that both lists repeat. This one doesn't.
    expect(new Set(ids).size).toBe(ids.length);
  });

  test('each filter value has the number of products that match it', async () => {
    type Filtered = {
      collection: {
        products: {
          nodes: unknown[];
          filters: { id: string; values: { label: string; count: number; input: string }[] }[];
        };
      };
    };
    const filtered = (filters: unknown[]) =>
      sendQuery<Filtered>(
        `query ($filters: [ProductFilter!]) { collection(handle: "mens-footwear") {
          products(first: 250, filters: $filters) { nodes { id } filters { id values { label count input } } }
        } }`,
        { filters },
      );
    // The counts are taken with the filter for boots already on, so they must be compared with a
    // result that has both filters.
    const { data } = await filtered([{ productType: 'Boots' }]);
    const sizes =
      data.collection.products.filters.find(({ id }) => id === 'filter.v.option.size')?.values ?? [];
    const ten = sizes.find(({ label }) => label === '10');
    // Without a size 10, the count is undefined and the test fails here, instead of comparing
    // nothing with nothing.
    expect(ten?.count).toBeGreaterThan(0);
    // The input of a filter value is a filter in JSON, ready to be sent back. If the count is 7,
    // both filters together must leave 7 products.
    const narrowed = await filtered([{ productType: 'Boots' }, JSON.parse(ten?.input ?? '')]);
    expect(narrowed.data.collection.products.nodes).toHaveLength(ten?.count ?? 0);
  });

  test('its filters exclude sold-out products', async () => {
    const listAvailable = async () => {
      const { data } = await sendQuery<{ collection: { products: { nodes: { handle: string }[] } } }>(
        '{ collection(handle: "mens-boots") { products(first: 250, filters: [{ available: true }]) { nodes { handle } } } }',
      );
      return data.collection.products.nodes.map(({ handle }) => handle);
    };
    const [first = '', ...others] = await listAvailable();
    // The stock is set by handle and counts for the whole product. If one size stayed available,
    // the product would still be listed.
    await services.setValue('stock', { [first]: 0 });
    expect(await listAvailable()).toEqual(others);
    await services.setValue('stock', {});
  });
});

test("in Japan, the size chart shows a shoe's size as the length of the foot", async () => {
  // This response is a redirect, which the test follows by hand through its location header.
  const chart = await services.fetch(
    `${services.getUrl('shop-jp')}/collections/corla/products/wadden-runner-pine`,
  );
  // The chart is on the web site.
  const response = await services.fetch(chart.headers.get('location') ?? '');
  // The first group is the size and the second is the length beside it. The header row has no
  // number in its first cell, so it doesn't match.
  const rows = [...(await response.text()).matchAll(/<tr><th>([\d.]+)<\/th><td>([\d.]+) cm/g)];
  // Two empty lists would be equal, so there must be rows.
  expect(rows.length).toBeGreaterThan(0);
  // The chart counts lengths up from the smallest size in steps of 0.5, and takes the sizes from
  // the variants. They agree only if no size is skipped: 25, 25.5, 26. The comparison is between
  // texts, so "25.0" and "25" would differ.
  expect(rows.map(([, , length]) => length)).toEqual(rows.map(([, size]) => size));
});

// The emoji contains no letter or digit. A plain word search would match every product, so the
// suggestions have to treat it separately.
test.each([
  ['boots', 10],
  ['👟', 0],
])('the search text "%s" returns %d suggested products', async (query, count) => {
  const response = await services.fetch(
    `${services.getUrl('shop-us')}/search/suggest.json?q=${encodeURIComponent(query)}`,
  );
  expect((await response.json()).resources.results.products).toHaveLength(count);
});

describe('a cart', () => {
  type Cart = {
    id: string;
    checkoutUrl: string;
    totalQuantity: number;
    lines: { nodes: { id: string; quantity: number }[] };
  };
  // The result that the cart mutations share. A refused change has no cart but user errors, while
  // a change that was only reduced has a cart and warnings.
  type Payload = {
    cart: Cart | null;
    userErrors: { code: string; field: string[]; message: string }[];
    warnings: { code: string }[];
  };
  type Variant = { id: string; availableForSale: boolean; quantityAvailable: number };
  type Product = { tags: string[]; variants: { nodes: Variant[] } };

  // These fields must stay in step with the Payload type, because nothing checks the response
  // against it.
  const PAYLOAD =
    '{ cart { id checkoutUrl totalQuantity lines(first: 9) { nodes { id quantity } } } userErrors { code field message } warnings { code } }';
  const create = async (lines: object[], buyerIdentity?: object) =>
    (
      await sendQuery<{ cartCreate: Payload }>(
        `mutation ($input: CartInput) { cartCreate(input: $input) ${PAYLOAD} }`,
        { input: { lines, buyerIdentity } },
      )
    ).data.cartCreate;
  const add = async (cartId: string | undefined, lines: object[]) =>
    (
      await sendQuery<{ cartLinesAdd: Payload }>(
        `mutation ($cartId: ID!, $lines: [CartLineInput!]!) { cartLinesAdd(cartId: $cartId, lines: $lines) ${PAYLOAD} }`,
        { cartId, lines },
      )
    ).data.cartLinesAdd;

  let products: Product[];
  // The products are loaded once for all cart tests. Their stock is that of this moment and
  // doesn't follow later changes.
  beforeAll(async () => {
    const response = await sendQuery<{ products: { nodes: Product[] } }>(
      '{ products(first: 250) { nodes { tags variants(first: 20) { nodes { id availableForSale quantityAvailable } } } } }',
    );
    products = response.data.products.nodes;
  });
  // Without a tag, products with a quantity limit and pre-orders are left out, so that their
  // special rules don't disturb a test about ordinary products.
  const findVariant = (tag: string | undefined, matches: (variant: Variant) => boolean) => {
    const isCandidate = ({ tags }: Product) =>
      tag
        ? tags.includes(tag)
        : !tags.some((productTag) => productTag.startsWith('limit') || productTag === 'pre-order');
    const variant = products
      .filter(isCandidate)
      .flatMap(({ variants }) => variants.nodes)
      .find(matches);
    return { merchandiseId: variant?.id, stock: variant?.quantityAvailable ?? 0 };
  };

  test('has one line per variant, unless the attributes differ', async () => {
    // The test puts 1 + 2 + 1 pieces in the cart, so a stock above 5 keeps the stock limit out of
    // play.
    const { merchandiseId } = findVariant(undefined, ({ quantityAvailable }) => quantityAvailable > 5);
    const { cart } = await create([{ merchandiseId }]);
    expect(cart?.checkoutUrl).toMatch(/^http:\/\/shop-us\.localhost:\d+\/cart\/c\/\w+\?key=\w+/);
    await add(cart?.id, [{ merchandiseId, quantity: 2 }]);
    // A negative quantity is refused as a whole. The line keeps its 3 pieces, as the last check
    // shows.
    const reduced = await sendQuery<{ cartLinesUpdate: Payload }>(
      `mutation ($id: ID!, $lines: [CartLineUpdateInput!]!) { cartLinesUpdate(cartId: $id, lines: $lines) ${PAYLOAD} }`,
      { id: cart?.id, lines: [{ id: cart?.lines.nodes[0]?.id, quantity: -1 }] },
    );
    expect(reduced.data.cartLinesUpdate.userErrors).toMatchObject([{ code: 'LESS_THAN' }]);
    const last = await add(cart?.id, [{ merchandiseId, attributes: [{ key: 'inApp', value: 'true' }] }]);
    // The newest line comes first: 1 piece with the attribute, then 1 + 2 pieces without it.
    expect(last.cart?.lines.nodes.map(({ quantity }) => quantity)).toEqual([1, 3]);
  });

  test('limits the quantity of some products, and keeps a sold-out one as a line that blocks the checkout', async () => {
    const limited = findVariant('limit-quantity', ({ availableForSale }) => availableForSale);
    const { cart } = await create([{ merchandiseId: limited.merchandiseId }]);
    // The first piece was accepted, so this second one is what exceeds the limit. The field of the
    // error contains the index of the line in the request, here 0.
    const secondAddition = await add(cart?.id, [{ merchandiseId: limited.merchandiseId }]);
    expect(secondAddition).toMatchObject({
      cart: null,
      userErrors: [
        {
          code: 'INVALID',
          field: ['lines', '0', 'quantity'],
          message: expect.stringContaining('quantity limit'),
        },
      ],
    });

    const soldOut = findVariant(undefined, ({ availableForSale }) => !availableForSale);
    // Sold-out products give a warning and not an error. The new line comes first with quantity 0,
    // and the limited product still has 1 piece, so the refused addition changed nothing.
    expect(await add(cart?.id, [{ merchandiseId: soldOut.merchandiseId }])).toMatchObject({
      cart: { totalQuantity: 1, lines: { nodes: [{ quantity: 0 }, { quantity: 1 }] } },
      userErrors: [],
      warnings: [{ code: 'MERCHANDISE_OUT_OF_STOCK' }],
    });
    expect(await (await services.fetch(cart?.checkoutUrl ?? '')).text()).toContain('invalid_cart');
  });

  test('cannot be paid if a product has sold out, and not even read if one was withdrawn', async () => {
    const { merchandiseId } = findVariant(undefined, ({ quantityAvailable }) => quantityAvailable > 1);
    const { cart } = await create([{ merchandiseId }]);
    const readCart = () =>
      sendQuery<{ cart: { lines: { nodes: { merchandise: { product: { handle: string } } }[] } } | null }>(
        `query ($id: ID!) { cart(id: $id) {
          lines(first: 9) { nodes { merchandise { ... on ProductVariant { product { handle } } } } }
        } }`,
        { id: cart?.id },
      );
    // Stock and withdrawals are set by handle, which the variants loaded above don't contain, so
    // it is read through the cart.
    const { handle } = (await readCart()).data.cart?.lines.nodes[0]?.merchandise.product ?? {};
    const checkOut = async () => (await services.fetch(cart?.checkoutUrl ?? '')).text();
    await services.setValue('stock', { [handle ?? '']: 0 });
    expect(await checkOut()).toContain('invalid_cart');
    // The stock is restored first, so that only the withdrawal can block the next checkout.
    await services.setValue('stock', {});
    await services.setValue('withdrawn', [handle]);
    expect(await checkOut()).toContain('invalid_cart');
    // The schema doesn't allow null for a variant's product. The null therefore moves up to the
    // nearest field that may be null, which is the cart, and the error keeps the path where it
    // began.
    expect(await readCart()).toMatchObject({
      data: { cart: null },
      errors: [{ path: ['cart', 'lines', 'nodes', 0, 'merchandise', 'product'] }],
    });
    // Asked for directly, a withdrawn product is just null, without an error.
    expect(
      await sendQuery('query ($handle: String!) { product(handle: $handle) { id } }', { handle }),
    ).toEqual({
      data: { product: null },
    });
    await services.setValue('withdrawn', []);
  });

  test('gets only what is in stock if more is requested, with a warning', async () => {
    const { merchandiseId, stock } = findVariant(undefined, ({ quantityAvailable }) => quantityAvailable > 1);
    // With 3 in stock, 8 are requested and the cart gets 3.
    expect(await create([{ merchandiseId, quantity: stock + 5 }])).toMatchObject({
      cart: { totalQuantity: stock },
      userErrors: [],
      warnings: [{ code: 'MERCHANDISE_NOT_ENOUGH_STOCK' }],
    });
  });

  test('is paid on its own page, and only once', async () => {
    const { merchandiseId } = findVariant(undefined, ({ quantityAvailable }) => quantityAvailable > 5);
    const { cart } = await create([{ merchandiseId, quantity: 2 }], { countryCode: 'AU' });
    const open = async (url = '', method = 'GET') => (await services.fetch(url, { method })).text();
    const checkout = await open(cart?.checkoutUrl);
    // The s flag lets the dot match line breaks, since the quantity and the price may be on
    // different lines of the page.
    expect(checkout).toMatch(/× 2.*A\$/s);
    // The address in the form is escaped for HTML and may be relative, so it is unescaped and then
    // resolved against the address of the checkout.
    const next = new URL(
      /action="([^"]+)"/.exec(checkout)?.[1]?.replaceAll('&#38;', '&') ?? '',
      cart?.checkoutUrl,
    );
    expect(next.pathname).toMatch(/^\/checkouts\/cn\/\w+\/thank-you$/);
    expect(await open(next.href, 'POST')).toContain('"type":"completed"');
    // Payment uses up the cart: the API no longer finds it, and a second payment is answered with
    // cart_completed.
    expect(await sendQuery('query ($id: ID!) { cart(id: $id) { id } }', { id: cart?.id })).toEqual({
      data: { cart: null },
    });
    expect(await open(next.href, 'POST')).toContain('cart_completed');
  });

  test("has the currency of its buyer's country, even if a request is for another country", async () => {
    const { merchandiseId } = findVariant(undefined, ({ availableForSale }) => availableForSale);
    const { cart } = await create([{ merchandiseId }], { countryCode: 'AU' });
    // The query asks for Canada on purpose. The result is still AUD until the buyer's own country
    // changes.
    const readCurrency = async () => {
      const { data } = await sendQuery<{ cart: { cost: { totalAmount: { currencyCode: string } } } }>(
        'query ($id: ID!) @inContext(country: CA) { cart(id: $id) { cost { totalAmount { currencyCode } } } }',
        { id: cart?.id },
      );
      return data.cart.cost.totalAmount.currencyCode;
    };
    expect(await readCurrency()).toBe('AUD');
    await sendQuery(
      'mutation ($id: ID!) { cartBuyerIdentityUpdate(cartId: $id, buyerIdentity: { countryCode: CA }) { cart { id } } }',
      { id: cart?.id },
    );
    expect(await readCurrency()).toBe('CAD');
  });

  test('returns a user error if it or its buyer is unknown', async () => {
    // Both cases are reported in the payload, with the path of the wrong input, and not as errors
    // of the whole request.
    expect(await add('gid://shopify/Cart/none', [])).toMatchObject({
      cart: null,
      userErrors: [{ code: 'INVALID', field: ['cartId'] }],
    });
    expect(await create([], { customerAccessToken: 'stale' })).toMatchObject({
      cart: null,
      userErrors: [{ field: ['buyerIdentity', 'customerAccessToken'] }],
    });
  });
});
