export type CommerceAddress = {
  id: string;
  firstName: string;
  lastName: string;
  fullName?: string;
  company?: string;
  address1: string;
  address2?: string;
  city: string;
  postalCode: string;
  /** The province's name, not its code. */
  stateCode: string;
  countryCode: string;
  phone?: string;
};

/** The address fields that the app can set. */
export type AddressData = {
  address1?: string;
  address2?: string;
  city?: string;
  company?: string;
  countryCode?: string;
  firstName?: string;
  lastName?: string;
  stateCode?: string;
  postalCode?: string;
  phoneHome?: string | null;
  phoneMobile?: string | null;
  phoneBusiness?: string | null;
};
