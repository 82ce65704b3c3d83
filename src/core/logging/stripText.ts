import { PRIVATE_HINT, PRIVATE_NAME } from '@framework/storefront-api/privateNames';
import { PRIVATE_PARAMETERS } from './privateParameters';

/** Parameters that are secret only in links: elsewhere, "code" and "state" are harmless words. */
const parameters = PRIVATE_PARAMETERS.join('|');

/** The pages that open for whoever knows their address: its end is the secret. */
const pages = 'gift_cards|invoices';

/** Patterns that find secrets. The first group of each is kept. */
const patterns = [
  // The queries of addresses, and forms.
  new RegExp(String.raw`((?:^|[?&])(?:${PRIVATE_NAME}|${parameters})=)[^&#\s"]+`, 'gi'),
  // The same in an address that is a parameter of another, encoded once or more.
  new RegExp(
    String.raw`(%(?:25)*(?:3f|26)(?:${PRIVATE_NAME}|${parameters})%(?:25)*3d)(?:(?!%(?:25)*(?:23|26))[^&#\s"])+`,
    'gi',
  ),
  // The paths of addresses, also encoded ones.
  new RegExp(
    String.raw`((?:^|/|%(?:25)*2f)(?:${pages})(?:/|%(?:25)*2f))(?:(?!%(?:25)*(?:3f|23|26))[^?&#\s"])+`,
    'gi',
  ),
  // JSON, also where it is cut off or quoted in another JSON text, which puts backslashes before its quotation marks.
  new RegExp(
    String.raw`(?<!\\)((\\*)"(?:(?:${PRIVATE_NAME})\2"|(?:_\w+|${PRIVATE_NAME})\2"\s*,\s*\2"value\2")\s*:\s*\2").*?(?=(?<!\\)\2"|$)`,
    'gis',
  ),
  // The lines of an HTTP header.
  new RegExp(`^((?:${PRIVATE_NAME}):).+$`, 'gim'),
];

/** E-mail addresses, also within links: encoded once or more. "logo@2x.png" is none. */
const letter = String.raw`\w\u0080-\uffff-`;
const email = String.raw`(?<!%[\dA-F]?)(?:[.+'${letter}]|%(?:25)*2B){1,64}(?:@|%(?:25)*40)(?!\dx\.)(?:[${letter}]+\.)+[a-zA-Z]{2,}`;
/** JSON in Base64, as tokens and searches carry it. */
const encodedJson = String.raw`\beyJ[\w+/=%.-]+`;
/** E-mail addresses and tokens, which are removed wherever they stand. */
const telling = new RegExp(`${email}|${encodedJson}`, 'g');

const hint = new RegExp(
  String.raw`${PRIVATE_HINT}|${pages}|"_\w|(?:${parameters})(?:=|%)|@|%(?:25)*40|eyJ`,
  'i',
);

/** Takes secrets and personal data out of a text. */
export const stripText = (text: string): string =>
  hint.test(text)
    ? patterns.reduce((stripped, pattern) => stripped.replace(pattern, '$1'), text).replace(telling, '')
    : text;
