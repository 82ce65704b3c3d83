/** Lets the shopper paste a text elsewhere. */
export const copyText = (text: string): Promise<void> => navigator.clipboard.writeText(text);
