import { documents } from '@framework/commerce-integration/operations/operations';
import type { ProductFragment } from '@framework/storefront-api/fragments.generated';
import { executeRequest } from '@services/storefront/execute';
import { stores } from '@services/storefront/store';
import { toFullProduct } from '@/commerce/products/productRecords';
import { metafieldsIdentifiers } from '@/commerce/storefront/metafields';

const PRODUCTS = 75;
const RUNS = 61;

const QUERY = `query ($metafieldsIdentifiers: [HasMetafieldsIdentifier!]!, $includeInventory: Boolean!,
  $includeProductTags: Boolean!, $includeStoreAvailability: Boolean!) {
  products(first: ${PRODUCTS}) { nodes { ...Int_Product } }
}
${documents.ProductFragmentDoc}`;

/** Reads a page of complete products from the local shop. */
async function readPage(): Promise<string> {
  const store = stores.find(({ host }) => host === 'shop-us');
  if (!store) throw new Error('The shop is missing.');
  const variables = {
    metafieldsIdentifiers,
    includeInventory: true,
    includeProductTags: true,
    includeStoreAvailability: false,
  };
  const { data } = await executeRequest(
    { query: QUERY, variables },
    {
      store,
      storeUrl: 'http://shop',
      websiteUrl: 'http://www',
      session: '',
      findAccount: async () => undefined,
    },
  );
  return JSON.stringify(data);
}

/** Returns the median time for a product, in milliseconds. */
function measure(run: () => unknown): number {
  const times = Array.from({ length: RUNS }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return (times.toSorted((a, b) => a - b)[Math.floor(RUNS / 2)] ?? 0) / PRODUCTS;
}

/** Measures how long it takes to parse a product's text, and to convert it into the app's record. */
export async function measureProducts() {
  const text = await readPage();
  const page: { products: { nodes: ProductFragment[] } } = JSON.parse(text);
  return {
    parse: measure(() => JSON.parse(text)),
    convert: measure(() => page.products.nodes.map(toFullProduct)),
  };
}
