// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { AchievementProgress, CustomerGiftCard, CustomerPunchCard, Distance, LoyaltyCard, PageInfo, SpecialFeatures, VoskCustomer } from '@/records/loyalty/records.generated';

import type * as Types from '@/records/loyalty/schema.generated';

export type InitialDiscoverQueryVariables = object;

export type InitialDiscoverQuery = { currentCustomer: VoskCustomer | null };

export type InitialLoyalty1QueryVariables = object;

export type InitialLoyalty1Query = { earlyAccessOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: { id: string, expiresAt: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, offer:
          | { description: string | null, imageUrl: string | null, title: string | null, collection: { id: string } | null }
          | Record<PropertyKey, never>
         | null } | null }> | null } | null, exclusiveAccessOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: { id: string, expiresAt: string | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, offer:
          | { description: string | null, imageUrl: string | null, title: string | null, collection: { id: string } | null }
          | Record<PropertyKey, never>
         | null } | null }> | null } | null };

export type InitialLoyalty2QueryVariables = object;

export type InitialLoyalty2Query = { achievements: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: { id: string, appLink: string | null, handle: string | null, name: string | null, points: number | null, achievementProgress: AchievementProgress | null } | null }> | null } | null, customerExtra: (
    CustomerGiftCard
    & CustomerPunchCard
    & SpecialFeatures
  ) | null, loyaltyCards: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: LoyaltyCardCustomerOffer | null }> | null } | null, moments: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: { id: string, hidden: boolean | null, imageUrl: string | null, loyaltyPoints: number | null, redeemable: boolean | null, title: string | null, unlocked: boolean | null, distance: Distance | null } | null }> | null } | null };

export type LoyaltyCardCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | { __typename: 'CleanOut' }
    | { __typename: 'EarlyAccess' }
    | { __typename: 'ExclusiveAccess' }
    | { __typename: 'ExclusiveContent' }
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | { __typename: 'Icon' }
    | (
      { __typename: 'LoyaltyCard' }
      & LoyaltyCard
    )
   | null };

export type Documents = {
  initialDiscoverQuery: TypedDocument<InitialDiscoverQuery, InitialDiscoverQueryVariables>;
  initialLoyalty1Query: TypedDocument<InitialLoyalty1Query, InitialLoyalty1QueryVariables>;
  initialLoyalty2Query: TypedDocument<InitialLoyalty2Query, InitialLoyalty2QueryVariables>;
};
