import type { IntegrationFailure } from './failures';

const NOT_IMPLEMENTED_FAILURE: IntegrationFailure = {
  errors: [{ code: 'NOT_IMPLEMENTED', message: 'The storefront offers no such operation.' }],
};

/** Holds the place of an operation that the storefront does not offer: it sends nothing and always fails. */
export const NOT_IMPLEMENTED = async (..._args: unknown[]): Promise<never> => {
  throw NOT_IMPLEMENTED_FAILURE;
};
