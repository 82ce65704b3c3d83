/**
 * Returns the address unchanged: the phone uses the public one directly.
 */
export const toReachableAddress = (address: string): string => address;
