/** The customer as the loyalty back-end knows them. */
export type VoskCustomer = {
  id: string;
  email?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  /** Empty until the style quiz has been completed. */
  preferenceQuizzCompletedAt?: string | null;
};
