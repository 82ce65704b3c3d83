export type CommerceAccount = {
  id: string;
  authType: 'registered';
  email: string;
  /** The e-mail address again. */
  username: string;
  firstName: string;
  lastName: string;
  phoneHome: string;
  acceptsMarketing: boolean;
  createdAt?: Date;
  updatedAt?: Date;
};
