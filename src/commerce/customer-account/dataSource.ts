import { CustomerAccountDataSource } from './CustomerAccountDataSource';

let dataSource: CustomerAccountDataSource | undefined;

/** The data source of the customer's account, made at its first use. */
export async function customerAccountDataSourcePromise(): Promise<CustomerAccountDataSource> {
  dataSource ??= new CustomerAccountDataSource();
  return dataSource;
}

export function resetCustomerAccountDataSource(): void {
  dataSource = undefined;
}
