/**
 * Returns the address unchanged, with no local service put in its place.
 */
export const toLoadableAddress = (address: string): string => address;
