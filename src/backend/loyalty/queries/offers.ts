import { type OFFER_TYPE, offerTypeToQueryKey } from '@/core/enums/loyalty';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { filterNodes } from '@/state/query/infiniteDataToData';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';

/** One of the member's offers, with the contents of its kind. */
export const customerOfferQuery = defineQuery((offerType: OFFER_TYPE, offerId: string | undefined) => ({
  key: ['vosk', offerTypeToQueryKey[offerType], offerId],
  fetch: async () => (offerId ? (await loyaltyDataSourcePromise).getOffer(offerId, offerType) : undefined),
}));

/** The card designs that the member has been given. */
export const loyaltyCardsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'loyalty-card'],
  fetch: async (cursor: string | undefined, pages: number) =>
    requireData((await loyaltyDataSourcePromise).getLoyaltyCards(pages * pageSize, cursor)),
  mayShrink: true,
  getNext: getNextCursor,
  filterItems: (page, isWanted) => filterNodes(page, ({ id }) => isWanted(id)),
  pageSize,
}));

const ICONS_A_PAGE = 10;

/** The icons that the member may choose for the app. */
export const iconsQuery = definePagedQuery(() => ({
  key: ['vosk', 'icon'],
  fetch: async (cursor: string | undefined, pages: number) =>
    requireData((await loyaltyDataSourcePromise).getIcons(pages * ICONS_A_PAGE, cursor)),
  mayShrink: true,
  getNext: getNextCursor,
  filterItems: (page, isWanted) => filterNodes(page, ({ id }) => isWanted(id)),
}));
