/** Whether the customer has told their first name. */
export const hasNameConfigured = (customer?: { firstName?: string | null } | null): boolean =>
  Boolean(customer?.firstName?.trim());
