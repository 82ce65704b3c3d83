/** Everything that signs customers in, and what signed-in customers read and change of themselves. */
export * from './authorization';
export * from './CustomerAccountClient';
export * from './CustomerAccountError';
export * from './config';
export * from './constants';
export * from './customer.documents';
export * from './discoveryService';
export * from './logoutCustomerAccount';
export * from './pkce';
export * from './session';
export type { CustomerAccountSession, PkceTransaction } from './sessionStorage';
export {
  getCustomerAccountSession,
  getPkceTransaction,
  removeCustomerAccountSession,
  removePkceTransaction,
  setCustomerAccountSession,
  setPkceTransaction,
} from './sessionStorage';
export * from './tokens';
export * from './validateIdToken';
