/** The service's client and documents come when somebody is signed in. */
export const openCustomerAccount = async () =>
  (await import('@/commerce/customer-account/dataSource')).customerAccountDataSourcePromise();
