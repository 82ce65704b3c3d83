/** The result of an operation that has no record to return. */
export const toSuccess = () => ({ wasSuccess: true });
