/** What becomes of the data source's inputs on their way to the storefront. */
export { address } from './denormalizers/address';
export { customerAccount, register } from './denormalizers/customer';
export { fetchProductIndex } from './denormalizers/fetchProductIndex';
export { search } from './denormalizers/search';
