export const AuthType = { Registered: 'registered' } as const;

export type LegacyCustomer = {
  authType: (typeof AuthType)[keyof typeof AuthType];
  creationDate?: Date;
  lastModified?: Date;
  email: string;
  login: string;
  firstName: string;
  lastName: string;
  customerId: string;
  phoneHome?: string;
  phoneMobile?: string;
};
