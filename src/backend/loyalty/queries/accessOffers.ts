import { ACCESS_GROUP } from '@/core/enums/loyalty';
import type { CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { queryVoskList } from '../queryVosk';
import { initialAccessOffersQuery } from './loyaltyTab';
import * as documents from './offers.documents';

/* The member's offers that give access to a collection: open, expired or redeemed ones. */

type Options = { group: ACCESS_GROUP; pageSize?: number };

const statuses: Partial<Record<ACCESS_GROUP, CustomerOfferStatusEnum>> = {
  [ACCESS_GROUP.Expired]: 'EXPIRED',
  [ACCESS_GROUP.Redeemed]: 'CLAIMED',
};

/** Selects the open offers. Undefined for the other groups, since `false` would request the opposite. */
const isPurchaseable = (group: ACCESS_GROUP) => (group === ACCESS_GROUP.Live ? true : undefined);

/** Refetches the loyalty tab's offers after the first page of a list. The open offers are in both. */
function refetchInitialOffers(cursor: string | undefined): void {
  if (!cursor) void initialAccessOffersQuery().invalidate();
}

export const earlyAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'early-access', group],
  async fetch(after?: string) {
    const sortKey = group === ACCESS_GROUP.Live ? 'MANUAL' : undefined;
    const reverse = group === ACCESS_GROUP.Expired ? true : undefined;
    const page = await queryVoskList(
      documents.createEarlyAccessQuery({ sortKey, status: statuses[group] }),
      { first: pageSize, after, purchaseable: isPurchaseable(group), reverse },
      ({ customerOffers }) => customerOffers,
    );
    refetchInitialOffers(after);
    return page;
  },
  getNext: getNextCursor,
  pageSize,
}));

export const exclusiveAccessQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'exclusive-access', group],
  async fetch(after?: string) {
    const page = await queryVoskList(
      documents.createExclusiveAccessQuery(statuses[group]),
      { first: pageSize, after, purchaseable: isPurchaseable(group) },
      ({ customerOffers }) => customerOffers,
    );
    refetchInitialOffers(after);
    return page;
  },
  getNext: getNextCursor,
  pageSize,
}));

export const cleanOutQuery = definePagedQuery(({ group, pageSize = 10 }: Options) => ({
  key: ['vosk', 'clean-out', group],
  fetch: (after?: string) =>
    queryVoskList(
      documents.createCleanOutQuery(statuses[group]),
      { first: pageSize, after, purchaseable: isPurchaseable(group) },
      ({ customerOffers }) => customerOffers,
    ),
  getNext: getNextCursor,
  pageSize,
}));
