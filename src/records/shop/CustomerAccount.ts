/** The signed-in customer, as the customer-account service tells of them. */
export type CustomerAccount = {
  id: string;
  displayName?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  emailAddress?: { emailAddress?: string | null; marketingState?: string | null } | null;
  phoneNumber?: { phoneNumber?: string | null; marketingState?: string | null } | null;
};
