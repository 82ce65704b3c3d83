import { encodeId } from '@framework/storefront-api/ids';
import { findOfferForProductCollection } from './findOfferForProductCollection';

const open = (id: string, collection: string) => ({ id, offer: { collection: { id: collection } } });
const PLAIN = 'gid://shopify/Collection/7';
const early = [open('first', PLAIN), open('second', PLAIN)];

test.each([
  [{ cleanOut: [open('sale', PLAIN)], earlyAccess: early }, 'sale', 'CleanOut'],
  [{ cleanOut: [open('sale', 'gid://shopify/Collection/8')], earlyAccess: early }, 'first', 'EarlyAccess'],
  [{ exclusiveAccess: [open('encoded', encodeId(PLAIN))] }, 'encoded', 'ExclusiveAccess'],
  [{ exclusiveAccess: [open('unreadable', '%')], earlyAccess: undefined }, undefined, undefined],
  [{}, undefined, undefined],
])('the offer that gives access to a collection, of %j', (offers, id, type) => {
  const found = findOfferForProductCollection(offers, PLAIN, PLAIN);
  expect({ id: found.offer?.id, type: found.type }).toEqual({ id, type });
});
