/** Names of members and headers whose values let somebody in or pay. */
const SECRET_NAME = /(?:token|api-?key)$|^(?:authorization|password|vaultId)$/i;
/** Names of members that say who somebody is, or how to reach them. */
const PERSONAL_NAME = /^(?:email|phone|phoneNumber|firstName|lastName|address[12])$/i;
/** The id of a customer's address lets in whoever has it. */
const TOKEN_IN_ID = /[?&]customer_access_token=([^&\s"]+)/;
/** A shorter text may stand anywhere by chance. */
const SHORTEST = 4;
const HIDDEN = '[hidden]';

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isHiddenAttribute = ({ key }: Record<string, unknown>) =>
  typeof key === 'string' && key.startsWith('_');

/** Attributes that begin with an underscore are kept from shoppers: the proofs of what they may buy are among them. */
const isSecret = (owner: Record<string, unknown>, name: string) =>
  SECRET_NAME.test(name) || (name === 'value' && isHiddenAttribute(owner));

function findSecrets(value: unknown): string[] {
  if (!isObject(value)) return [];
  return Object.entries(value).flatMap(([name, member]) => {
    if (typeof member !== 'string') return findSecrets(member);
    const isTelling = isSecret(value, name) || PERSONAL_NAME.test(name);
    const secret = isTelling ? member : (TOKEN_IN_ID.exec(member)?.[1] ?? '');
    return secret.length >= SHORTEST ? [secret] : [];
  });
}

/**
 * Copies what came back for logs and reports, without the secrets that were sent: an answer may quote them, and may hold
 * new ones.
 */
export function createScrubber(...sent: unknown[]) {
  const secrets = sent.flatMap(findSecrets);

  const scrubText = (text: string): string =>
    secrets.reduce((scrubbed, secret) => scrubbed.replaceAll(secret, HIDDEN), text);

  function scrub(value: unknown): unknown {
    if (typeof value === 'string') return scrubText(value);
    if (Array.isArray(value)) return value.map(scrub);
    return isObject(value) ? scrubRecord(value) : value;
  }

  const scrubRecord = (record: Record<string, unknown>): Record<string, unknown> =>
    Object.fromEntries(
      Object.entries(record).map(([name, member]) => [
        name,
        typeof member === 'string' && isSecret(record, name) ? HIDDEN : scrub(member),
      ]),
    );

  return { scrub, scrubRecord, scrubText };
}
