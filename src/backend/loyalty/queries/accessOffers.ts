import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';
import type { OfferFilter, SortedOfferFilter } from '../source/OffersMixin';
import { initialAccessOffersQuery } from './loyaltyTab';

/* The member's offers that give access to a collection: open, expired or redeemed ones. */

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

/** Refetches the loyalty tab's offers after the first page of a list. The open offers are in both. */
async function refetchInitialOffersAfter<T>(page: Promise<T>, cursor: string | undefined): Promise<T> {
  const offers = await page;
  if (!cursor) void initialAccessOffersQuery().invalidate();
  return offers;
}

export const earlyAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'early-access', group],
  async fetch(cursor?: string) {
    const source = await loyaltyDataSourcePromise;
    const page = source.getEarlyAccess(pageSize, cursor, earlyAccessFilters[group]);
    return refetchInitialOffersAfter(requireData(page), cursor);
  },
  getNext: getNextCursor,
  pageSize,
}));

export const exclusiveAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'exclusive-access', group],
  async fetch(cursor?: string) {
    const source = await loyaltyDataSourcePromise;
    const page = source.getExclusiveAccess(pageSize, cursor, filters[group]);
    return refetchInitialOffersAfter(requireData(page), cursor);
  },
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
