/** Returns the result of an operation without a record. */
export const toSuccess = () => ({ wasSuccess: true });
