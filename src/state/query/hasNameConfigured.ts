/** Whether the customer has given a first name. */
export const hasNameConfigured = (customer?: { firstName?: string | null } | null): boolean =>
  Boolean(customer?.firstName?.trim());
