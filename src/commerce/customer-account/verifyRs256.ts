import { bytesToHex } from '@noble/hashes/utils.js';
import { hashText } from '../hashText';
import { base64UrlToBytes } from './base64Url';

type RsaKey = { n: string; e: string };

/** The bytes before the digest in a signature. They mean "SHA-256, 32 bytes". */
const DIGEST_INFO_PREFIX = '3031300d060960864801650304020105000420';
/** The standard forbids shorter keys. */
const MIN_KEY_BYTES = 256;

const toNumber = (bytes: Uint8Array): bigint => BigInt(`0x${bytesToHex(bytes)}`);

function modPow(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n;
  let factor = base;
  for (let remaining = exponent; remaining > 0n; remaining >>= 1n) {
    if (remaining & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
}

/**
 * Verifies an RSA signature (RSASSA-PKCS1-v1_5 with SHA-256), since the JavaScript engine on Android has no Web Crypto.
 * Compares the whole padded digest.
 */
export function verifyRs256(text: string, signature: Uint8Array, key: RsaKey): boolean {
  const modulus = toNumber(base64UrlToBytes(key.n));
  const size = Math.ceil(modulus.toString(16).length / 2);
  const signed = toNumber(signature);
  if (size < MIN_KEY_BYTES || signature.length !== size || signed >= modulus) return false;

  const end = `00${DIGEST_INFO_PREFIX}${hashText(text)}`;
  const expected = `0001${end.padStart(2 * (size - 2), 'f')}`;
  return (
    modPow(signed, toNumber(base64UrlToBytes(key.e)), modulus)
      .toString(16)
      .padStart(2 * size, '0') === expected
  );
}
