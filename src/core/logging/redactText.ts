import { PRIVATE_HINT, PRIVATE_NAME } from '@framework/storefront-api/privateNames';
import { PRIVATE_PARAMETERS } from './privateParameters';

/** Parameters that are secret only in links: elsewhere, "code" and "state" are harmless words. */
const parameters = PRIVATE_PARAMETERS.join('|');

/** Pages that anybody with the URL can open. The last segment is the secret. */
const pages = 'gift_cards|invoices';

/** Patterns that find secrets. The first group of each stays in the string. */
const patterns = [
  // Query strings, and forms.
  new RegExp(String.raw`((?:^|[?&])(?:${PRIVATE_NAME}|${parameters})=)[^&#\s"]+`, 'gi'),
  // The same in a URL that is a parameter of another, encoded once or more.
  new RegExp(
    String.raw`(%(?:25)*(?:3f|26)(?:${PRIVATE_NAME}|${parameters})%(?:25)*3d)(?:(?!%(?:25)*(?:23|26))[^&#\s"])+`,
    'gi',
  ),
  // The paths of URLs, also encoded ones.
  new RegExp(
    String.raw`((?:^|/|%(?:25)*2f)(?:${pages})(?:/|%(?:25)*2f))(?:(?!%(?:25)*(?:3f|23|26))[^?&#\s"])+`,
    'gi',
  ),
  // JSON, even if it is truncated, or inside a JSON string, where its quotation marks have backslashes.
  new RegExp(
    String.raw`(?<!\\)((\\*)"(?:(?:${PRIVATE_NAME})\2"|(?:_\w+|${PRIVATE_NAME})\2"\s*,\s*\2"value\2")\s*:\s*\2").*?(?=(?<!\\)\2"|$)`,
    'gis',
  ),
  // HTTP headers.
  new RegExp(`^((?:${PRIVATE_NAME}):).+$`, 'gim'),
];

/** E-mail addresses, also in links, where they are encoded once or more. "logo@2x.png" doesn't match. */
const letter = String.raw`\w\u0080-\uffff-`;
const email = String.raw`(?<!%[\dA-F]?)(?:[.+'${letter}]|%(?:25)*2B){1,64}(?:@|%(?:25)*40)(?!\dx\.)(?:[${letter}]+\.)+[a-zA-Z]{2,}`;
/** JSON in Base64, as in tokens and searches. */
const encodedJson = String.raw`\beyJ[\w+/=%.-]+`;
/** E-mail addresses and tokens, which are always removed. */
const personal = new RegExp(`${email}|${encodedJson}`, 'g');

const hint = new RegExp(
  String.raw`${PRIVATE_HINT}|${pages}|"_\w|(?:${parameters})(?:=|%)|@|%(?:25)*40|eyJ`,
  'i',
);

/** Removes secrets and personal data from a string. */
export const redactText = (text: string): string =>
  hint.test(text)
    ? patterns.reduce((redacted, pattern) => redacted.replace(pattern, '$1'), text).replace(personal, '')
    : text;
