export type CommerceAccount = {
  id: string;
  authType: 'registered';
  email: string;
  /** The same as the e-mail address. */
  username: string;
  firstName: string;
  lastName: string;
  phoneHome: string;
  acceptsMarketing: boolean;
  createdAt?: Date;
  updatedAt?: Date;
};

/** The account fields that the app can set. */
export type AccountData = {
  acceptsMarketing?: boolean;
  email: string;
  firstName?: string;
  lastName?: string;
  phoneHome?: string;
  phoneMobile?: string;
};
