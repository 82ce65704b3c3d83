import { bytesToHex } from '@noble/hashes/utils.js';
import { hashText } from '../hashText';
import { base64UrlToBytes } from './base64Url';

type RsaKey = { n: string; e: string };

/** The bytes before the digest in a signature. They mean "SHA-256, 32 bytes". */
const DIGEST_HEAD = '3031300d060960864801650304020105000420';
/** In bytes. The standard forbids shorter keys, since they can be broken. */
const SHORTEST_KEY = 256;

const toNumber = (bytes: Uint8Array): bigint => BigInt(`0x${bytesToHex(bytes)}`);

function raise(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n;
  let factor = base;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
}

/**
 * Verifies an RSA signature (RSASSA-PKCS1-v1_5 with SHA-256), since Android's script engine has no cryptography of its
 * own. Compares the whole padded digest. No secrets are involved.
 */
export function verifyRs256(text: string, signature: Uint8Array, key: RsaKey): boolean {
  const modulus = toNumber(base64UrlToBytes(key.n));
  const size = Math.ceil(modulus.toString(16).length / 2);
  const signed = toNumber(signature);
  if (size < SHORTEST_KEY || signature.length !== size || signed >= modulus) return false;

  const end = `00${DIGEST_HEAD}${hashText(text)}`;
  const expected = `0001${end.padStart(2 * (size - 2), 'f')}`;
  return (
    raise(signed, toNumber(base64UrlToBytes(key.e)), modulus)
      .toString(16)
      .padStart(2 * size, '0') === expected
  );
}
