import { OFFER_TYPE } from '@/core/enums/loyalty';
import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import { customerOfferFragment } from '@/records/loyalty/offers';
import type { CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';
import type { Documents } from './offers.generated';

/**
 * Enum values. They are written into the query, since variables would have to be declared with the names of the
 * back-end's enums.
 */
type EnumArguments = { sortKey?: 'MANUAL'; status?: CustomerOfferStatusEnum };

/** Builds the query for offers of one kind. */
function createOffersQuery(kind: OFFER_TYPE, enumArguments: EnumArguments, details = ''): string {
  const selected = Object.entries(enumArguments).flatMap(([name, value]) =>
    value ? `${name}: ${value}` : [],
  );
  return createDocument(
    `query offersOf${kind}($first: Int, $after: String, $purchaseable: Boolean, $reverse: Boolean) {
  customerOffers(
    ${[`offerType: [${kind}]`, ...selected].join(' ')}
    first: $first
    after: $after
    purchaseable: $purchaseable
    reverse: $reverse
  ) {
    pageInfo { ...PageInfo }
    edges { cursor node { ${details}...${kind}CustomerOffer } }
  }
}`,
    customerOfferFragment(kind),
    pageInfoFragment,
  );
}

/** Sorts the offers as the retailer's staff have arranged them. */
const sortKey = 'MANUAL';

export const createCleanOutQuery = (status?: CustomerOfferStatusEnum): Documents['cleanOutQuery'] =>
  createOffersQuery(OFFER_TYPE.CleanOut, { sortKey, status });
export const createExclusiveAccessQuery = (
  status?: CustomerOfferStatusEnum,
): Documents['exclusiveAccessQuery'] => createOffersQuery(OFFER_TYPE.ExclusiveAccess, { sortKey, status });
export const createEarlyAccessQuery = (enumArguments: EnumArguments = {}): Documents['earlyAccessQuery'] =>
  createOffersQuery(OFFER_TYPE.EarlyAccess, enumArguments, 'expiresAt regulations ');

export const cleanOutQuery = createCleanOutQuery();
export const exclusiveAccessQuery = createExclusiveAccessQuery();
export const earlyAccessQuery = createEarlyAccessQuery();
export const iconsQuery: Documents['iconsQuery'] = createOffersQuery(OFFER_TYPE.Icon, { sortKey });
export const exclusiveContentQuery: Documents['exclusiveContentQuery'] = createOffersQuery(
  OFFER_TYPE.ExclusiveContent,
  { sortKey },
);
export const loyaltyCardsQuery: Documents['loyaltyCardsQuery'] = createOffersQuery(OFFER_TYPE.LoyaltyCard, {
  sortKey,
});

/** Builds the query for one offer. If its kind is given, the fields of other kinds are omitted. */
export const createOfferQuery = (kind?: OFFER_TYPE): Documents['offerQuery'] =>
  createDocument(
    `query offer($id: ID!) {
  customerOffer(id: $id) { ...${kind ?? ''}CustomerOffer }
}`,
    customerOfferFragment(kind),
  );

export const offerQuery = createOfferQuery();

export const offerRedemptionMutation: Documents['offerRedemptionMutation'] = createDocument(
  `mutation offerRedemption($code: String!) {
  customerOfferRedemption(code: $code) { customerOffer { ...CustomerOffer } }
}`,
  customerOfferFragment(),
);
