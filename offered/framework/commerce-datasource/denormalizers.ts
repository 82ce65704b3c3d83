/** Convert the data source's arguments to variables for the storefront. */

export { address } from './denormalizers/address';
export { customerAccount, register } from './denormalizers/customer';
export { fetchProductIndex } from './denormalizers/fetchProductIndex';
export { search } from './denormalizers/search';
