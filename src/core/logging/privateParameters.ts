/**
 * Parameters of links and ids that let somebody in or pay: a gift's number, the key of a bag or an order, and what a
 * sign-in comes back with.
 */
export const PRIVATE_PARAMETERS = ['redeem', 'key', 'code', 'state'];

/** A link's parameters as they may be told. */
export const hidePrivateParameters = (parameters: object): object =>
  Object.fromEntries(Object.entries(parameters).filter(([name]) => !PRIVATE_PARAMETERS.includes(name)));
