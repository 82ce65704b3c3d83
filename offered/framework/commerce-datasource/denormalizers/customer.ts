/** The customer fields that the app can set. */
export type CustomerInput = {
  email: string;
  login?: string;
  firstName?: string;
  lastName?: string;
  phoneHome?: string;
  phoneMobile?: string;
};

export const customerAccount = (customer: CustomerInput) => ({
  email: customer.login || customer.email,
  firstName: customer.firstName,
  lastName: customer.lastName,
  phone: customer.phoneHome || customer.phoneMobile,
});

/** Creates the input of the mutation that registers a customer. */
export const register = (customer: CustomerInput, password: string) => ({
  ...customerAccount(customer),
  password,
});
