import type { IntegrationFailure } from './failures';

const NOT_IMPLEMENTED_FAILURE: IntegrationFailure = {
  errors: [{ code: 'NOT_IMPLEMENTED', message: 'The storefront offers no such operation.' }],
};

/** Stands in for an operation that the storefront does not offer: sends no request and always fails. */
export const NOT_IMPLEMENTED = async (..._args: unknown[]): Promise<never> => {
  throw NOT_IMPLEMENTED_FAILURE;
};
