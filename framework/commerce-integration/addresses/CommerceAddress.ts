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
