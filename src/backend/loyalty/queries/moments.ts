import { makeChange } from '@/backend/makeChange';
import type { Moment } from '@/records/loyalty/records.generated';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { filterNodes } from '@/state/query/infiniteDataToData';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { voskCustomerQuery } from '../customer/customer';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';

export const momentQuery = defineQuery((momentId: string | undefined) => ({
  key: ['vosk', 'moments', momentId],
  fetch: async () => (momentId ? (await loyaltyDataSourcePromise).getMoment(momentId) : undefined),
}));

/** The moments by distance, the nearest first. */
export const momentsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'moments'],
  fetch: async (cursor?: string) =>
    requireData((await loyaltyDataSourcePromise).getMoments(pageSize, cursor)),
  getNext: getNextCursor,
  filterItems: (page, isWanted) => filterNodes(page, ({ id }) => isWanted(id)),
  pageSize,
}));

const redeem = (momentId: string) =>
  makeChange({
    thing: `moment ${momentId}`,
    isDoneOnce: true,
    updateLocation: true,
    send: async () => (await (await loyaltyDataSourcePromise).redeemMoment(momentId)).data ?? undefined,
    async read() {
      const { data } = await (await loyaltyDataSourcePromise).getMoment(momentId);
      return data?.unlocked ? data : undefined;
    },
  });

const REFRESH_AFTER_MS = 100;

/** Checks in at a moment, given by its id. Queries that show the check-in are fetched again. */
export const useRedeemMomentMutation = () =>
  useCustomMutation<Moment, string>(['vosk', 'moment-redeem'], redeem, {
    onSuccess: () =>
      void delayedInvalidateQueries(
        REFRESH_AFTER_MS,
        ['vosk', 'activities'],
        voskCustomerQuery().queryKey,
        ['vosk', 'initial-loyalty-2'],
        ['vosk', 'moments'],
      ),
  });
