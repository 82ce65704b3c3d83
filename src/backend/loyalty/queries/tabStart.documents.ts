import { OFFER_TYPE } from '@/core/enums/loyalty';
import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import {
  customerFragment,
  customerGiftCardFragment,
  customerPunchCardFragment,
  specialFeaturesFragment,
} from '@/records/loyalty/customer';
import { achievementProgressFragment, distanceFragment } from '@/records/loyalty/moments';
import { customerOfferFragment } from '@/records/loyalty/offers';
import type { Documents } from './tabStart.generated';

/* The queries for the first screen of a tab, each with parts of several lists. */

export const initialDiscoverQuery: Documents['initialDiscoverQuery'] = createDocument(
  `query initialDiscover {
  currentCustomer { ...VoskCustomer }
}`,
  customerFragment,
);

const accessOffers = (kind: OFFER_TYPE, details: string) => `customerOffers(
    offerType: [${kind}]
    purchaseable: true
    sortKey: MANUAL
    first: 3
  ) {
    pageInfo { ...PageInfo }
    edges {
      cursor
      node {
        id
        ${details}
        offer { ... on ${kind} { collection { id } description imageUrl title } }
        purchaseable
        status
      }
    }
  }`;

export const initialLoyalty1Query: Documents['initialLoyalty1Query'] = createDocument(
  `query initialLoyalty1 {
  earlyAccessOffers: ${accessOffers(OFFER_TYPE.EarlyAccess, 'expiresAt regulations')}
  exclusiveAccessOffers: ${accessOffers(OFFER_TYPE.ExclusiveAccess, 'expiresAt')}
}`,
  pageInfoFragment,
);

export const initialLoyalty2Query: Documents['initialLoyalty2Query'] = createDocument(
  `query initialLoyalty2 {
  achievements(first: 4, filterKey: UNACHIEVED, sortKey: MANUAL) {
    pageInfo { ...PageInfo }
    edges {
      cursor
      node { id achievementProgress { ...AchievementProgress } appLink handle name points }
    }
  }
  customerExtra: currentCustomer { ...CustomerGiftCard ...CustomerPunchCard ...SpecialFeatures }
  loyaltyCards: customerOffers(offerType: [LoyaltyCard], sortKey: MANUAL, first: 10) {
    pageInfo { ...PageInfo }
    edges { cursor node { ...LoyaltyCardCustomerOffer } }
  }
  moments(first: 3, near: false, sortKey: DISTANCE) {
    pageInfo { ...PageInfo }
    edges {
      cursor
      node { id distance { ...Distance } hidden imageUrl loyaltyPoints redeemable title unlocked }
    }
  }
}`,
  achievementProgressFragment,
  customerGiftCardFragment,
  customerOfferFragment(OFFER_TYPE.LoyaltyCard),
  customerPunchCardFragment,
  distanceFragment,
  pageInfoFragment,
  specialFeaturesFragment,
);
