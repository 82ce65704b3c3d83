import type { VoskCustomer } from './records/VoskCustomer';

export type LoyaltyDataSource = {
  getInitialDiscover(): Promise<{ data: { currentCustomer?: VoskCustomer | null }; query?: string }>;
};

/** The one source of loyalty data. Nothing speaks to the back-end yet, so it knows no customer. */
export const loyaltyDataSourcePromise: Promise<LoyaltyDataSource> = Promise.resolve({
  getInitialDiscover: async () => ({ data: {} }),
});
