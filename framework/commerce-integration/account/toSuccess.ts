/** The value of an operation that has no record to give. */
export const toSuccess = () => ({ wasSuccess: true });
