/** The shopper's bag. */
export type CorlaCart = {
  /** Missing until something has been put into it. */
  id?: string;
  itemCount: number;
  items: readonly { id: string; quantity: number }[];
  webviewCheckoutUrl?: string;
};
