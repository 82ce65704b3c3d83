import { OFFER_TYPE } from '@/core/enums/loyalty';
import { customerOfferFragment, pageInfoFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';
import type { Documents } from './offers.generated';

/** The variables by which a list can be filtered, with their GraphQL types. */
type Filter = Readonly<Record<string, string>>;

/** Writes the query for offers of one kind. They come in the shop's own order, unless the caller may choose another. */
function listOffers(kind: OFFER_TYPE, filter: Filter = {}, details = ''): string {
  const variables = Object.entries({ first: 'Int', after: 'String', ...filter });
  const declared = variables.map(([name, type]) => `$${name}: ${type}`);
  const given = variables.map(([name]) => `${name}: $${name}`);
  const sorted = filter.sortKey ? [] : ['sortKey: MANUAL'];
  return createDocument(
    `query offersOf${kind}(${declared.join(', ')}) {
  customerOffers(${[`offerType: [${kind}]`, ...sorted, ...given].join(', ')}) {
    pageInfo { ...PageInfo }
    edges { cursor node { ${details}...${kind}CustomerOffer } }
  }
}`,
    customerOfferFragment(kind),
    pageInfoFragment,
  );
}

const purchaseFilter = { purchaseable: 'Boolean', status: 'CustomerOfferStatusEnum' };

export const cleanOutQuery: Documents['cleanOutQuery'] = listOffers(OFFER_TYPE.CleanOut, purchaseFilter);
export const exclusiveAccessQuery: Documents['exclusiveAccessQuery'] = listOffers(
  OFFER_TYPE.ExclusiveAccess,
  purchaseFilter,
);
export const iconsQuery: Documents['iconsQuery'] = listOffers(OFFER_TYPE.Icon);
export const exclusiveContentQuery: Documents['exclusiveContentQuery'] = listOffers(
  OFFER_TYPE.ExclusiveContent,
);
export const loyaltyCardsQuery: Documents['loyaltyCardsQuery'] = listOffers(OFFER_TYPE.LoyaltyCard);
export const earlyAccessQuery: Documents['earlyAccessQuery'] = listOffers(
  OFFER_TYPE.EarlyAccess,
  { ...purchaseFilter, reverse: 'Boolean', sortKey: 'CustomerOfferSortKeys' },
  'expiresAt regulations ',
);

/** Writes the query for one offer. If its kind is given, the fields of other kinds are left out. */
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
