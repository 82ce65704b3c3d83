import { duringSession } from '@/core/session/session';

/** Loads the client of the loyalty program on first use. */
export const openProgram = async () =>
  (await duringSession(import('./loyaltyDataSource'))).loyaltyDataSourcePromise;
