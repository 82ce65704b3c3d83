import type { FlagStore } from '@/core/store/storeHandle';

/** The token with which a customer's requests reach the back-end. Nobody can sign in yet, so there is none. */

export type VoskAccessToken = {
  accessToken: string;
  expiresAt: string;
  refreshToken: string;
  refreshExpiresAt: string;
};

/** For the sign-out that follows a refused token. */
export function injectStoreToVoskDataSource(_store: FlagStore): void {}

export function injectStoreToFetchVoskAccessTokenRefresh(_store: FlagStore): void {}

/** The signed-in customer's id at the commerce platform, as the device keeps it. */
export async function getCustomerId(): Promise<string | undefined> {
  return undefined;
}

export async function refreshVoskAccessToken(): Promise<VoskAccessToken> {
  throw new Error('Invalid customer ID.');
}
