/** Parameters of links that let somebody in or pay: a gift's number, and what a sign-in comes back with. */
export const PRIVATE_PARAMETERS = ['redeem', 'code', 'state'];

/** A link's parameters as they may be told. */
export const hidePrivateParameters = (parameters: object): object =>
  Object.fromEntries(Object.entries(parameters).filter(([name]) => !PRIVATE_PARAMETERS.includes(name)));
