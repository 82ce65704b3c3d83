/** Whether a page of the checkout thanks for the order. */
export const isOrdered = (url: string): boolean => url.includes('thank_you');
