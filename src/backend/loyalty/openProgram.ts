import { during } from '@/core/session/session';

/** The loyalty program's client and documents come when they are first needed. */
export const openProgram = async () => (await during(import('./loyaltyDataSource'))).loyaltyDataSourcePromise;
