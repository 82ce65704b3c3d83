/** Convert the data source's arguments to variables for the storefront. */

export { fetchProductIndex } from '@framework/commerce-datasource/denormalizers/fetchProductIndex';
export { address } from './denormalizers/address';
export { customerAccount, register } from './denormalizers/customer';
export { search } from './denormalizers/search';
