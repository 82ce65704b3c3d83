/** An address of the address book or of a cart. */
export type CorlaAddress = {
  id: string;
  address1?: string;
  address2?: string;
  city?: string;
  company?: string;
  countryCode?: string;
  email?: string;
  fax?: string;
  firstName?: string;
  fullName?: string;
  honorific?: string;
  jobTitle?: string;
  lastName?: string;
  phone?: string;
  phoneBusiness?: string;
  phoneHome?: string;
  phoneMobile?: string;
  postBox?: string;
  postalCode?: string;
  preferred?: boolean;
  secondName?: string;
  stateCode?: string;
  suffix?: string;
  suite?: string;
  title?: string;
};
