export type LegacyAddress = {
  id?: string;
  address1?: string;
  address2?: string;
  city?: string;
  companyName?: string;
  countryCode?: string;
  firstName?: string;
  fullName?: string;
  jobTitle?: string;
  lastName?: string;
  phone?: string;
  postBox?: string;
  postalCode?: string;
  /** Whether this is the customer's default address. */
  preferred?: boolean;
  salutation?: string;
  secondName?: string;
  /** The province's name, not its code. */
  stateCode?: string;
  suffix?: string;
  suite?: string;
  title?: string;
};
