/** The signed-in customer's account at the shop. */
export type CustomerAccount = {
  id: string;
  displayName?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  emailAddress?: { emailAddress?: string | null; marketingState?: string | null } | null;
  phoneNumber?: { phoneNumber?: string | null; marketingState?: string | null } | null;
};
