import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';
import type { OfferFilter, SortedOfferFilter } from '../source/OffersMixin';
import { initialLoyalty1Query } from './startUp';

/** The member's offers that open a collection: those that are open, over, or used. */

type Options = { group: ACCESS_GROUP; pageSize?: number };

const filters: Record<ACCESS_GROUP, OfferFilter> = {
  [ACCESS_GROUP.Live]: { purchaseable: true },
  [ACCESS_GROUP.Expired]: { status: 'EXPIRED' },
  [ACCESS_GROUP.Redeemed]: { status: 'CLAIMED' },
};

const earlyAccessFilters: Record<ACCESS_GROUP, SortedOfferFilter> = {
  ...filters,
  [ACCESS_GROUP.Live]: { purchaseable: true, sortKey: 'MANUAL' },
  [ACCESS_GROUP.Expired]: { status: 'EXPIRED', reverse: true },
};

/** The loyalty tab shows the first of the same offers, and follows by itself. */
async function withStartUp<T extends { data: unknown }>(page: Promise<T>) {
  const offers = await requireData(page);
  void initialLoyalty1Query().invalidate();
  return offers;
}

export const earlyAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'early-access', group],
  fetch: async (cursor?: string) =>
    withStartUp((await loyaltyDataSourcePromise).getEarlyAccess(pageSize, cursor, earlyAccessFilters[group])),
  getNext: getNextCursor,
  pageSize,
}));

export const exclusiveAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'exclusive-access', group],
  fetch: async (cursor?: string) =>
    withStartUp((await loyaltyDataSourcePromise).getExclusiveAccess(pageSize, cursor, filters[group])),
  getNext: getNextCursor,
  pageSize,
}));

export const cleanOutQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'clean-out', group],
  fetch: async (cursor?: string) =>
    requireData((await loyaltyDataSourcePromise).getCleanOut(pageSize, cursor, filters[group])),
  getNext: getNextCursor,
  pageSize,
}));
