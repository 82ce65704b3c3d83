import { during } from '@/core/session/session';

/** Loads the client of the customer's account when somebody is signed in. */
export const openCustomerAccount = async () => {
  const { customerAccountDataSourcePromise } = await during(import('./dataSource'));
  return customerAccountDataSourcePromise();
};
