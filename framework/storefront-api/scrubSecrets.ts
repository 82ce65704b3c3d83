import { isPrivateAttribute, isPrivateName } from './privateNames';

/** The id of a customer's address contains the customer's token. */
const TOKEN_IN_ID = /[?&]customer_access_token=([^&\s"]+)/;
/** Shorter secrets are not searched for, because they could be part of any text. */
const MIN_SECRET_LENGTH = 4;
const REPLACEMENT = '[hidden]';

const isObjectOrArray = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isPrivate = (owner: Record<string, unknown>, name: string) =>
  isPrivateName(name) || (name === 'value' && isPrivateAttribute(owner));

function findSecrets(value: unknown): string[] {
  if (!isObjectOrArray(value)) return [];
  return Object.entries(value).flatMap(([name, member]) => {
    if (typeof member !== 'string') return findSecrets(member);
    const secret = isPrivate(value, name) ? member : (TOKEN_IN_ID.exec(member)?.[1] ?? '');
    return secret.length >= MIN_SECRET_LENGTH ? [secret] : [];
  });
}

/**
 * Creates functions that remove secrets from a response before it is logged or reported: those sent with the request,
 * because a response may quote them, and new ones in the response itself.
 */
export function createScrubber(...sent: unknown[]) {
  const secrets = sent.flatMap(findSecrets);

  const scrubText = (text: string): string =>
    secrets.reduce((scrubbed, secret) => scrubbed.replaceAll(secret, REPLACEMENT), text);

  function scrub(value: unknown): unknown {
    if (typeof value === 'string') return scrubText(value);
    if (Array.isArray(value)) return value.map(scrub);
    return isObjectOrArray(value) ? scrubRecord(value) : value;
  }

  const scrubRecord = (record: Record<string, unknown>): Record<string, unknown> =>
    Object.fromEntries(
      Object.entries(record).map(([name, member]) => [
        name,
        typeof member === 'string' && isPrivate(record, name) ? REPLACEMENT : scrub(member),
      ]),
    );

  return { scrub, scrubRecord, scrubText };
}
