import { CustomerAccountDataSource } from './CustomerAccountDataSource';

let dataSource: CustomerAccountDataSource | undefined;

/** The one data source of the customer's record, made when it is first asked for. */
export async function customerAccountDataSourcePromise(): Promise<CustomerAccountDataSource> {
  dataSource ??= new CustomerAccountDataSource();
  return dataSource;
}

export function resetCustomerAccountDataSource(): void {
  dataSource = undefined;
}
