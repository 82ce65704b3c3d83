import { content } from '@framework/env/env';
import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { logError } from '@/core/logging/console';

const KEY_LENGTH = 16;

/** Encrypts a text in the fixed format that the stores' scanners expect. Returns undefined without a valid key. */
export function encryptData(text: string): string | undefined {
  const key = utf8ToBytes(content.memberCodeKey);
  if (key.length !== KEY_LENGTH) {
    logError(new Error('The key of the member code has the wrong length.'));
    return undefined;
  }
  return btoa(String.fromCharCode(...ecb(key).encrypt(utf8ToBytes(text))));
}
