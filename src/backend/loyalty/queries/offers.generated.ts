// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { CleanOut, CustomerOffer, EarlyAccess, ExclusiveAccess, ExclusiveContent, Icon, LoyaltyCard, PageInfo } from '@/records/loyalty/records.generated';

import type * as Types from '@/records/loyalty/schema.generated';

export type OffersOfCleanOutQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfCleanOutQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: CleanOutCustomerOffer | null }> | null } | null };

export type CleanOutCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | (
      { __typename: 'CleanOut' }
      & CleanOut
    )
    | { __typename: 'EarlyAccess' }
    | { __typename: 'ExclusiveAccess' }
    | { __typename: 'ExclusiveContent' }
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | { __typename: 'Icon' }
    | { __typename: 'LoyaltyCard' }
   | null };

export type OffersOfEarlyAccessQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfEarlyAccessQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: (
        { expiresAt: string | null, regulations: Array<string> | null }
        & EarlyAccessCustomerOffer
      ) | null }> | null } | null };

export type EarlyAccessCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | { __typename: 'CleanOut' }
    | (
      { __typename: 'EarlyAccess' }
      & EarlyAccess
    )
    | { __typename: 'ExclusiveAccess' }
    | { __typename: 'ExclusiveContent' }
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | { __typename: 'Icon' }
    | { __typename: 'LoyaltyCard' }
   | null };

export type OffersOfExclusiveAccessQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfExclusiveAccessQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: ExclusiveAccessCustomerOffer | null }> | null } | null };

export type ExclusiveAccessCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | { __typename: 'CleanOut' }
    | { __typename: 'EarlyAccess' }
    | (
      { __typename: 'ExclusiveAccess' }
      & ExclusiveAccess
    )
    | { __typename: 'ExclusiveContent' }
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | { __typename: 'Icon' }
    | { __typename: 'LoyaltyCard' }
   | null };

export type OffersOfExclusiveContentQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfExclusiveContentQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: ExclusiveContentCustomerOffer | null }> | null } | null };

export type ExclusiveContentCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | { __typename: 'CleanOut' }
    | { __typename: 'EarlyAccess' }
    | { __typename: 'ExclusiveAccess' }
    | (
      { __typename: 'ExclusiveContent' }
      & ExclusiveContent
    )
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | { __typename: 'Icon' }
    | { __typename: 'LoyaltyCard' }
   | null };

export type OffersOfIconQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfIconQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: IconCustomerOffer | null }> | null } | null };

export type IconCustomerOffer = { id: string, createdAt: string | null, cta: string | null, description: string | null, expiresAt: string | null, imageUrl: string | null, regulations: Array<string> | null, purchaseable: boolean | null, status: Types.CustomerOfferStatusEnum | null, title: string | null, offer:
    | { __typename: 'CleanOut' }
    | { __typename: 'EarlyAccess' }
    | { __typename: 'ExclusiveAccess' }
    | { __typename: 'ExclusiveContent' }
    | { __typename: 'FreeForm' }
    | { __typename: 'Gift' }
    | (
      { __typename: 'Icon' }
      & Icon
    )
    | { __typename: 'LoyaltyCard' }
   | null };

export type OffersOfLoyaltyCardQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
  purchaseable?: boolean | null | undefined;
  reverse?: boolean | null | undefined;
};

export type OffersOfLoyaltyCardQuery = { customerOffers: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: LoyaltyCardCustomerOffer | null }> | null } | null };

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

export type OfferQueryVariables = {
  id: string;
};

export type OfferQuery = { customerOffer: CustomerOffer | null };

export type OfferRedemptionMutationVariables = {
  code: string;
};

export type OfferRedemptionMutation = { customerOfferRedemption: { customerOffer: CustomerOffer | null } | null };

export type Documents = {
  cleanOutQuery: TypedDocument<OffersOfCleanOutQuery, OffersOfCleanOutQueryVariables>;
  earlyAccessQuery: TypedDocument<OffersOfEarlyAccessQuery, OffersOfEarlyAccessQueryVariables>;
  exclusiveAccessQuery: TypedDocument<OffersOfExclusiveAccessQuery, OffersOfExclusiveAccessQueryVariables>;
  exclusiveContentQuery: TypedDocument<OffersOfExclusiveContentQuery, OffersOfExclusiveContentQueryVariables>;
  iconsQuery: TypedDocument<OffersOfIconQuery, OffersOfIconQueryVariables>;
  loyaltyCardsQuery: TypedDocument<OffersOfLoyaltyCardQuery, OffersOfLoyaltyCardQueryVariables>;
  offerQuery: TypedDocument<OfferQuery, OfferQueryVariables>;
  offerRedemptionMutation: TypedDocument<OfferRedemptionMutation, OfferRedemptionMutationVariables>;
};
