import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { getRandomBytes } from '@platform/device/randomBytes';
import { bytesToBase64Url } from './base64Url';
import { CUSTOMER_ACCOUNT_TRANSACTION_TTL_MS } from './constants';
import type { PkceTransaction } from './storedSession';

const ALPHANUMERICS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

const createRandomText = (length: number): string =>
  Array.from(getRandomBytes(length), (byte) => ALPHANUMERICS[byte % ALPHANUMERICS.length]).join('');

/** Creates the secrets of one sign-in. They tie the returned code to this app and this request. */
export const generatePkceTransaction = (): PkceTransaction => ({
  codeVerifier: bytesToBase64Url(getRandomBytes(64)),
  createdAt: Date.now(),
  nonce: createRandomText(32),
  state: `${Date.now()}-${createRandomText(24)}`,
});

export const getCodeChallenge = (codeVerifier: string): string =>
  bytesToBase64Url(sha256(utf8ToBytes(codeVerifier)));

export const isPkceTransactionExpired = (createdAt: number): boolean =>
  createdAt + CUSTOMER_ACCOUNT_TRANSACTION_TTL_MS < Date.now();
