import { duringSession } from '@/core/session/session';

/** Loads the client of the loyalty program when it is first needed. */
export const openProgram = async () =>
  (await duringSession(import('./loyaltyDataSource'))).loyaltyDataSourcePromise;
