/** An address of the address book or of a cart. */
export type CorlaAddress = {
  id: string;
  address1?: string;
  address2?: string;
  city?: string;
  company?: string;
  countryCode?: string;
  firstName?: string;
  fullName?: string;
  lastName?: string;
  phone?: string;
  phoneBusiness?: string;
  phoneHome?: string;
  phoneMobile?: string;
  postalCode?: string;
  /** The customer's default address. */
  preferred?: boolean;
  stateCode?: string;
};
