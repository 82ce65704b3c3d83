import { PRIVATE_HINT, PRIVATE_NAME } from '@framework/storefront-api/privateNames';
import { PRIVATE_PARAMETERS } from './privateParameters';

/** Only in links do these let somebody in: an error's code, and a screen's state, may be told. */
const parameters = PRIVATE_PARAMETERS.join('|');

/** Each pattern keeps what stands before that which it finds. */
const patterns = [
  // The queries of addresses, and forms.
  new RegExp(String.raw`((?:^|[?&])(?:${PRIVATE_NAME}|${parameters})=)[^&#\s"]+`, 'gi'),
  // The same in an address that is a parameter of another, encoded once or more.
  new RegExp(
    String.raw`(%(?:25)*(?:3f|26)(?:${PRIVATE_NAME}|${parameters})%(?:25)*3d)(?:(?!%(?:25)*(?:23|26))[^&#\s"])+`,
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
/** What tells of somebody wherever it stands. */
const telling = new RegExp(`${email}|${encodedJson}`, 'g');

const hint = new RegExp(String.raw`${PRIVATE_HINT}|"_\w|(?:${parameters})(?:=|%)|@|%(?:25)*40|eyJ`, 'i');

/** A text as it may be told: without secrets, and without who it is about. */
export const stripText = (text: string): string =>
  hint.test(text)
    ? patterns.reduce((stripped, pattern) => stripped.replace(pattern, '$1'), text).replace(telling, '')
    : text;
