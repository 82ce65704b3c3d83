import { decodeId } from '@framework/storefront-api/ids';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartIdSource } from '../CartIdMixin';
import { customerFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import { type SessionToken, sessionToken } from '../records/sessionToken';
import { runMiddleware } from '../runMiddleware';
import { requireToken } from './requireToken';

const FIVE_DAYS = 5 * 24 * 60 * 60 * 1000;

/** Signs customers in and out with e-mail and password. */
export const SessionMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  class Session extends Parent {
    /** Returns the token of the signed-in customer, and renews it if it expires soon. */
    override async getCustomerToken(): Promise<string | undefined> {
      const stored = await this.persistentStorage.getToken();
      if (!stored) return undefined;
      const refreshWindow = this.options.tokenRefreshWindow ?? FIVE_DAYS;
      const expiresSoon = Date.now() >= stored.expiresAt.getTime() - refreshWindow;
      const renewed = expiresSoon ? await this.refreshToken(stored.token) : undefined;
      return (renewed ?? stored).token;
    }

    async refreshToken(customerAccessToken: string): Promise<SessionToken | undefined> {
      const response = await this.sdk.customerAccessTokenRenew({ customerAccessToken });
      const renewed = response.customerAccessTokenRenew?.customerAccessToken;
      if (!renewed) return undefined;
      const token = await runMiddleware(
        response,
        sessionToken(renewed),
        this.options.middleware?.refreshToken,
      );
      await this.persistentStorage.setToken(token);
      return token;
    }

    async login(email: string, password: string): Promise<SessionToken> {
      const { data } = await this.sdk.customerAccessTokenCreate({ input: { email, password } });
      const payload = data.customerAccessTokenCreate;
      if (!payload?.customerAccessToken || payload.customerUserErrors.length > 0) {
        throw new ShopifyAPIError('Unable to login', payload?.customerUserErrors);
      }
      const normalized = sessionToken(payload.customerAccessToken);
      const token = await runMiddleware(payload, normalized, this.options.middleware?.login);
      await this.persistentStorage.setToken(token);
      await this._associateCart(token.token);
      return token;
    }

    /** Associates the guest's cart with the customer who has just signed in. */
    async _associateCart(customerAccessToken: string): Promise<void> {
      const cartId = await this.getCartId(false);
      if (!cartId) return;
      const plainId = decodeId(cartId);
      if (plainId.startsWith('gid://shopify/Checkout')) {
        await this.sdk.checkoutCustomerAssociateV2({ checkoutId: cartId, customerAccessToken });
      } else if (plainId.startsWith('gid://shopify/Cart')) {
        await this.sdk.setCartUserToken({ cartId, buyerIdentity: { customerAccessToken } });
      }
    }

    /** Returns false if the storefront refuses. The customer then stays signed in. */
    async logout(): Promise<boolean> {
      const stored = await this.persistentStorage.getToken();
      if (!stored) return true;
      const response = await this.sdk.customerAccessTokenDelete({ customerAccessToken: stored.token });
      if (response.customerAccessTokenDelete?.userErrors.length !== 0) return false;
      await this.persistentStorage.deleteToken();
      await this.setCartId();
      return true;
    }

    async forgotPassword(email: string): Promise<boolean> {
      const { customerRecover } = await this.sdk.customerRecover({ email });
      return customerRecover?.customerUserErrors.length === 0;
    }

    /** The storefront verifies the customer's token, not the current password. */
    async updatePassword(_currentPassword: string, password: string): Promise<boolean> {
      const response = await this.sdk.customerUpdate({
        customerAccessToken: await requireToken(this, 'No token when updating password.'),
        customer: { password },
        ...customerFlags(this.extraAccessScopes),
      });
      const payload = response.customerUpdate;
      if (!payload?.customerAccessToken || payload.customerUserErrors.length > 0) {
        throw new ShopifyAPIError('Unable to change password', payload?.customerUserErrors);
      }
      const normalized = sessionToken(payload.customerAccessToken);
      const token = await runMiddleware(payload, normalized, this.options.middleware?.updatePassword);
      await this.persistentStorage.setToken(token);
      return true;
    }
  };
