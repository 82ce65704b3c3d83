/**
 * Parameters of links and ids that grant access or can be used to pay: a gift's number, the key of a bag or an order,
 * and the response of a sign-in.
 */
export const PRIVATE_PARAMETERS = ['redeem', 'key', 'code', 'state'];

/** Returns the parameters of a link without the private ones. */
export const omitPrivateParameters = (parameters: object): object =>
  Object.fromEntries(Object.entries(parameters).filter(([name]) => !PRIVATE_PARAMETERS.includes(name)));
