import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { OFFER_TYPE } from '@/core/enums/loyalty';
import type { CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';
import {
  createCleanOutQuery,
  createEarlyAccessQuery,
  createExclusiveAccessQuery,
  createOfferQuery,
  exclusiveContentQuery,
  iconsQuery,
  loyaltyCardsQuery,
  offerRedemptionMutation,
} from './offers.documents';

export type OfferFilter = { purchaseable?: boolean; status?: CustomerOfferStatusEnum };

export type SortedOfferFilter = OfferFilter & { reverse?: boolean; sortKey?: 'MANUAL' };

type OfferListVariables = { first: number; after?: string; purchaseable?: true; reverse?: true };

/** Omits values that are false, since sending "false" would request the opposite. */
const toVariables = ({ purchaseable, reverse }: SortedOfferFilter = {}) => ({
  ...(purchaseable && { purchaseable }),
  ...(reverse && { reverse }),
});

/** Requests for the member's offers, with a list for each kind. */
export const OffersMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Offers extends Parent {
    async requestOffers<A extends { customerOffers: unknown }>(
      query: TypedDocument<A, OfferListVariables>,
      variables: OfferListVariables,
    ) {
      const response = await this.authGraphQLPaginatedRequest(query, variables);
      const data: A['customerOffers'] | undefined = response?.customerOffers;
      return { data, query, variables };
    }

    getCleanOut(first: number, after?: string, filter?: OfferFilter) {
      const variables = { first, after, ...toVariables(filter) };
      return this.requestOffers(createCleanOutQuery(filter?.status), variables);
    }

    getEarlyAccess(first: number, after?: string, filter?: SortedOfferFilter) {
      const variables = { first, after, ...toVariables(filter) };
      const query = createEarlyAccessQuery({ sortKey: filter?.sortKey, status: filter?.status });
      return this.requestOffers(query, variables);
    }

    getExclusiveAccess(first: number, after?: string, filter?: OfferFilter) {
      const variables = { first, after, ...toVariables(filter) };
      return this.requestOffers(createExclusiveAccessQuery(filter?.status), variables);
    }

    getIcons(first: number, after?: string) {
      return this.requestOffers(iconsQuery, { first, after });
    }

    getLoyaltyCards(first: number, after?: string) {
      return this.requestOffers(loyaltyCardsQuery, { first, after });
    }

    getExclusiveContent(first: number, after?: string) {
      return this.requestOffers(exclusiveContentQuery, { first, after });
    }

    getOffer(id: string, offerType?: OFFER_TYPE) {
      return this.authGraphQLRequest(createOfferQuery(offerType), { id });
    }

    /** Redeems an offer by its scanned or typed code. Some codes are valid only at the member's current location. */
    redeemCustomerOffer(code: string) {
      return this.authGraphQLMutationRequest(offerRedemptionMutation, { code, updateLocation: true });
    }
  };
