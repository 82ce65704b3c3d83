import { encodeId } from '@framework/storefront-api/ids';
import { findOfferForProductCollection } from './findOfferForProductCollection';

const createOffer = (id: string, collection: string) => ({ id, offer: { collection: { id: collection } } });
const COLLECTION_ID = 'gid://shopify/Collection/7';
const early = [createOffer('first', COLLECTION_ID), createOffer('second', COLLECTION_ID)];

test.each([
  [{ cleanOut: [createOffer('sale', COLLECTION_ID)], earlyAccess: early }, 'sale', 'CleanOut'],
  [
    { cleanOut: [createOffer('sale', 'gid://shopify/Collection/8')], earlyAccess: early },
    'first',
    'EarlyAccess',
  ],
  [{ exclusiveAccess: [createOffer('encoded', encodeId(COLLECTION_ID))] }, 'encoded', 'ExclusiveAccess'],
  [{ exclusiveAccess: [createOffer('unreadable', '%')], earlyAccess: undefined }, undefined, undefined],
  [{}, undefined, undefined],
])('finds the offer that gives access to a collection in %j', (offers, id, type) => {
  const result = findOfferForProductCollection(offers, COLLECTION_ID, COLLECTION_ID);
  expect({ id: result.offer?.id, type: result.type }).toEqual({ id, type });
});
