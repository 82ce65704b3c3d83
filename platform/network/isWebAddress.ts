/** Whether an address is that of a web page, and not for another app or a script. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);
