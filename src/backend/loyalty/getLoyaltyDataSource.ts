import { duringSession } from '@/core/session/session';

/** Loads the client of the loyalty program on first use. */
export const getLoyaltyDataSource = async () =>
  (await duringSession(import('./loyaltyDataSource'))).loyaltyDataSourcePromise;
