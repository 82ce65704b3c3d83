/** Whether an address is that of the checkout's last page, which says that the order was placed. */
export const isOrdered = (url: string): boolean => url.includes('thank_you');
