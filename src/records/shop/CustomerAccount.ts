type Contact = { marketingState?: string | null };

/** The signed-in customer's account at the shop. */
export type CustomerAccount = {
  id: string;
  displayName?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  emailAddress?: (Contact & { emailAddress?: string | null }) | null;
  phoneNumber?: (Contact & { phoneNumber?: string | null }) | null;
};

/** Returns whether the customer has signed up for messages, even if they still have to confirm it. */
export const hasMarketingConsent = (contact: Contact | null | undefined): boolean =>
  contact?.marketingState === 'SUBSCRIBED' || contact?.marketingState === 'PENDING';
