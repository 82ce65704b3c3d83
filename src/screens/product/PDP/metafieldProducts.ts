import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import { decodeId } from '@framework/storefront-api/ids';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { productsQuery } from '@/commerce/products/queries/productQuery';
import { retryOptions } from '@/commerce/products/queries/retryOptions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

const isStringOrList = (value: unknown): value is string | string[] =>
  typeof value === 'string' || isStringArray(value);

/** Parses the ids in a metafield: a JSON list or string, or a single plain id. */
function parseReferences(value: string): string[] {
  const text = value.trim();
  const parsed = parseJSON(text, isStringOrList, { ignoreError: true }) ?? text;
  const ids = [parsed].flat().map((id) => id.trim());
  return ids.filter(Boolean);
}

const parseIds = (metafields: readonly MetafieldFragment[] = []): string[] => [
  ...new Set(metafields.flatMap(({ value }) => parseReferences(value)).map(decodeId)),
];

type Product = Pick<CorlaProduct, 'bundleProductsData' | 'ctlProductsData' | 'id' | 'relatedProductsData'>;

/** The products that a product references: bundle parts, products that complete the look, and related ones. */
const metafieldProductsQuery = defineQuery((product: Product) => ({
  key: ['shopify', 'metafield-products', product.id],
  fetch: async () => {
    const { bundleProductsData, ctlProductsData, relatedProductsData } = product;
    const lists = [bundleProductsData, ctlProductsData, relatedProductsData].map(parseIds);
    // Loads all of them in one request. Their cards preselect the customer's size only once, so its tag comes first.
    const [products] = await Promise.all([
      productsQuery([...new Set(lists.flat())]).fetch(),
      fetchCustomerTagsOrCached(),
    ]);
    const [bundleProducts = [], ctlProducts = [], relatedProducts = []] = lists.map((ids) =>
      ids.flatMap((id) => products?.find((candidate) => candidate.id === id) ?? []),
    );
    return { bundleProducts, ctlProducts, relatedProducts };
  },
  access: 'everybody',
  ...retryOptions,
}));

export const useShopifyMetafieldProducts = ({ product }: { product: CorlaProduct }) =>
  useDefinedQuery(metafieldProductsQuery(product), { enabled: product.type === PRODUCT_TYPE.FULL });
