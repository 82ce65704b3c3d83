import { during } from '@/core/session/session';

/** The service's client and documents come when somebody is signed in. */
export const openCustomerAccount = async () => {
  const { customerAccountDataSourcePromise } = await during(import('./dataSource'));
  return customerAccountDataSourcePromise();
};
