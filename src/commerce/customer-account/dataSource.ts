import { CustomerAccountDataSource } from './CustomerAccountDataSource';

let dataSource: CustomerAccountDataSource | undefined;

/** Returns the data source of the customer's account, which is created on first use. */
export async function customerAccountDataSourcePromise(): Promise<CustomerAccountDataSource> {
  dataSource ??= new CustomerAccountDataSource();
  return dataSource;
}
