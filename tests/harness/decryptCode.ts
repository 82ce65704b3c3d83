import { createDecipheriv } from 'node:crypto';
import { content } from '@framework/env/env';

/** Decrypts the text in a member's code, like the scanners in the stores. */
export function decryptCode(code = ''): string {
  const decipher = createDecipheriv('aes-128-ecb', content.memberCodeKey, null);
  return Buffer.concat([decipher.update(code, 'base64'), decipher.final()]).toString('utf8');
}
