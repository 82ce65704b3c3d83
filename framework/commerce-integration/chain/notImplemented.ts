import type { IntegrationFailure } from './failures';

const NOT_IMPLEMENTED_FAILURE: IntegrationFailure = {
  errors: [{ code: 'NOT_IMPLEMENTED', message: 'The storefront offers no such operation.' }],
};

/** Replaces operations that the storefront does not support: always fails, without a request. */
export const NOT_IMPLEMENTED = async (..._args: unknown[]): Promise<never> => {
  throw NOT_IMPLEMENTED_FAILURE;
};
