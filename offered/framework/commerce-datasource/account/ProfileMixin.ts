import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartIdSource } from '../CartIdMixin';
import { type CustomerInput, customerAccount, register } from '../denormalizers/customer';
import { customerFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import { customer } from '../records/customer';
import type { LegacyCustomer } from '../records/LegacyCustomer';
import { runMiddleware } from '../runMiddleware';
import { requireToken } from './requireToken';

/** Registers customers, and loads and updates their accounts. */
export const ProfileMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  class Profile extends Parent {
    async register(input: CustomerInput, password: string): Promise<LegacyCustomer> {
      const { customerCreate: payload } = await this.sdk.customerCreate({
        input: register(input, password),
        ...customerFlags(this.extraAccessScopes),
      });
      const { customerUserErrors, userErrors } = payload ?? {};
      if (!payload?.customer || customerUserErrors?.length || userErrors?.length) {
        throw new ShopifyAPIError('Unable to create account', { customerUserErrors, userErrors });
      }
      return runMiddleware(payload, customer(payload.customer), this.options.middleware?.register);
    }

    async fetchAccount(): Promise<LegacyCustomer> {
      const response = await this.sdk.customer({
        customerAccessToken: await requireToken(this, 'No token when fetching account.'),
        ...customerFlags(this.extraAccessScopes),
      });
      if (!response.customer) throw new ShopifyAPIError('Unable to fetch account');
      return runMiddleware<LegacyCustomer>(
        response.customer,
        customer(response.customer),
        this.options.middleware?.fetchAccount,
      );
    }

    async updateAccount(input: CustomerInput): Promise<LegacyCustomer> {
      const { customerUpdate: payload } = await this.sdk.customerUpdate({
        customerAccessToken: await requireToken(this, 'No token when updating account.'),
        customer: customerAccount(input),
        ...customerFlags(this.extraAccessScopes),
      });
      if (!payload?.customer || payload.customerUserErrors.length > 0) {
        throw new ShopifyAPIError('Unable to update account', payload?.customerUserErrors);
      }
      return runMiddleware(payload, customer(payload.customer), this.options.middleware?.updateAccount);
    }
  };
