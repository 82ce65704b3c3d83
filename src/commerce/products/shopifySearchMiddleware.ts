import { normalizeProductIndex, ok, type ProductIndexQuery } from '@framework/commerce-integration';
import type { ProductIndexQuery as ProductIndexAnswer } from '@framework/commerce-integration/operations/answers.generated';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { logDev } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex, Refinement } from '@/records/shop/CorlaProductIndex';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { toCollectionProducts } from './collectionProducts';
import { metafieldFragmentsToMetafieldNode, presentMetafields } from './metafields';
import { countProducts } from './money';
import { SortingOptions } from './sortingOptions';
import { filterProductsByTags } from './visibility';

const AVAILABILITY = 'filter.v.availability';
const SOLD_OUT = '{"available":false}';

/** Only this collection may end up empty at once: nothing of it is worth waiting for. */
const UNGATED_COLLECTION = 'cart';

const TAG_RETRIES = 5;
const TAG_RETRY_MS = 5000;

/**
 * Takes out what this customer may not see. A customer who has just been let in may not carry the tag for it yet,
 * so an empty page is worth another look.
 */
async function filterVisible(products: ListProduct[], handle: string): Promise<ListProduct[]> {
  if (!products.some(({ tags }) => hasLoyaltyTag(tags))) return products;
  let visible = filterProductsByTags(products, await fetchCustomerTags());
  for (
    let attempt = 1;
    !visible.length && handle !== UNGATED_COLLECTION && attempt <= TAG_RETRIES;
    attempt += 1
  ) {
    logDev(`Retrying - Attempt ${attempt}/${TAG_RETRIES}`);
    visible = filterProductsByTags(products, await fetchCustomerTags({ refetch: 'always' }));
    if (!visible.length) await delay(TAG_RETRY_MS);
  }
  return visible;
}

/** What the availability filter counts, a value in force left out unless all of them are. */
function countAll(refinements: readonly Refinement[]): number | undefined {
  const values = refinements.find(({ id }) => id === AVAILABILITY)?.values;
  const unselected = values?.filter(({ isSelected }) => !isSelected);
  return (unselected?.length ? unselected : values)?.reduce(countProducts, 0);
}

async function productIndexOutput({ collection }: ProductIndexAnswer, query: ProductIndexQuery) {
  if (!collection) return ok<CorlaProductIndex>({ id: query.id, metafields: {}, products: [] });
  const index = normalizeProductIndex(collection, query);
  const products = toCollectionProducts(collection, index.products);
  const wantsSoldOut = query.refinements?.[AVAILABILITY]?.[0] === SOLD_OUT;
  const wanted = wantsSoldOut ? products.filter(({ available }) => !available) : products;
  return ok<CorlaProductIndex>({
    ...index,
    description: collection.description,
    fullCategoryId: collection.id,
    handle: collection.handle,
    metafields: metafieldFragmentsToMetafieldNode(collection.metafields),
    products: await filterVisible(wanted, collection.handle),
    relatedCollectionsData: presentMetafields(collection.metafields).find(
      ({ key }) => key === 'related_collections_linklist',
    ),
    sortingOptions: SortingOptions.map(({ id, title }) => ({
      id,
      isSelected: index.sortingOptions.some((option) => option.id === id && option.isSelected),
      label: title,
    })),
    total: countAll(index.refinements),
  });
}

/** The app's collection pages in place of the integration's own. */
export const shopifySearchMiddleware = { fetchProductIndex: { mapOutputFn: productIndexOutput } };
