import type { Constructor } from '@framework/commerce-datasource/mixin';
import { findPlace } from '@/backend/client/getCoordinates';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { OFFER_TYPE } from '@/core/enums/loyalty';
import { during } from '@/core/session/session';
import type { CustomerOfferSortKeys, CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';
import {
  cleanOutQuery,
  createOfferQuery,
  earlyAccessQuery,
  exclusiveAccessQuery,
  exclusiveContentQuery,
  iconsQuery,
  loyaltyCardsQuery,
  offerRedemptionMutation,
} from './offers.documents';
import type {
  OfferQuery,
  OfferRedemptionMutation,
  OffersOfCleanOutQuery,
  OffersOfEarlyAccessQuery,
  OffersOfExclusiveAccessQuery,
  OffersOfExclusiveContentQuery,
  OffersOfIconQuery,
  OffersOfLoyaltyCardQuery,
} from './offers.generated';

export type OfferFilter = { purchaseable?: boolean; status?: CustomerOfferStatusEnum };

export type SortedOfferFilter = OfferFilter & { reverse?: boolean; sortKey?: CustomerOfferSortKeys };

/** Leaves out values that are false, since sending "false" would ask for the opposite. */
const toVariables = ({ purchaseable, reverse, sortKey, status }: SortedOfferFilter = {}) => ({
  ...(purchaseable && { purchaseable }),
  ...(reverse && { reverse }),
  ...(sortKey && { sortKey }),
  ...(status && { status }),
});

/** Requests for the member's offers, with a list for each kind. */
export const OffersMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Offers extends Parent {
    async listOffers<A extends { customerOffers: unknown }>(query: string, variables: object) {
      const answer = await this.authGraphQLPaginatedRequest<A>(query, variables);
      const data: A['customerOffers'] | undefined = answer?.customerOffers;
      return { data, query, variables };
    }

    getCleanOut(first: number, after?: string, filter?: OfferFilter) {
      return this.listOffers<OffersOfCleanOutQuery>(cleanOutQuery, { first, after, ...toVariables(filter) });
    }

    getEarlyAccess(first: number, after?: string, filter?: SortedOfferFilter) {
      const variables = { first, after, ...toVariables(filter) };
      return this.listOffers<OffersOfEarlyAccessQuery>(earlyAccessQuery, variables);
    }

    getExclusiveAccess(first: number, after?: string, filter?: OfferFilter) {
      const variables = { first, after, ...toVariables(filter) };
      return this.listOffers<OffersOfExclusiveAccessQuery>(exclusiveAccessQuery, variables);
    }

    getIcons(first: number, after?: string) {
      return this.listOffers<OffersOfIconQuery>(iconsQuery, { first, after });
    }

    getLoyaltyCards(first: number, after?: string) {
      return this.listOffers<OffersOfLoyaltyCardQuery>(loyaltyCardsQuery, { first, after });
    }

    /** Gives the answer as it is, since the caller joins the pages. */
    getExclusiveContent(first: number, after?: string) {
      return this.authGraphQLPaginatedRequest<OffersOfExclusiveContentQuery>(exclusiveContentQuery, {
        first,
        after,
      });
    }

    getOffer(id: string, offerType?: OFFER_TYPE) {
      return this.authGraphQLRequest<OfferQuery>(createOfferQuery(offerType), { id });
    }

    /** Redeems an offer by its scanned or typed code. Some codes are valid only at the member's current location. */
    async redeemCustomerOffer(code: string) {
      await during(findPlace(true));
      return this.authGraphQLMutationRequest<OfferRedemptionMutation>(offerRedemptionMutation, {
        code,
        updateLocation: true,
      });
    }
  };
