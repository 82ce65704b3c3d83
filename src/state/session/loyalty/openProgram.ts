/** The loyalty program's client and documents come when they are first needed. */
export const openProgram = async () =>
  (await import('@/backend/loyalty/loyaltyDataSource')).loyaltyDataSourcePromise;
