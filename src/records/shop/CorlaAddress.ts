/** An address of the address book. */
export type CorlaAddress = {
  id: string;
  address1?: string;
  address2?: string;
  city?: string;
  company?: string;
  countryCode?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
  postalCode?: string;
  preferred?: boolean;
  stateCode?: string;
};
