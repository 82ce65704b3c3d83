/**
 * Names of data that no log, report or event may contain: credentials, cards, and a person's name, address and contact
 * data. The names are those of headers, parameters, variables and fields.
 */

/** These names also count at the end of longer ones: "refreshToken", "Corla-Api-Key", "secondaryEmail". */
const ENDINGS = ['token', 'api-?key', 'cookie', 'password', 'email(?:address)?'];

const NAMES = [
  'authorization',
  'code_verifier',
  'id_token_hint',
  'vaultId',
  // The number of a gift card. Without its bounds, many words would count as a hint.
  String.raw`\bgan\b`,
  '(?:first|second|last|full|display|user)name',
  'phone\\w*',
  'birthdate',
  // Only the country of an address may be told.
  'address[12]',
  'company(?:name)?',
  'city',
  'zip',
  'postalcode',
  'province(?:code)?',
  '(?:state|zone)code',
  'latitude',
  'longitude',
];

/** `PRIVATE_NAME` matches a whole name. `PRIVATE_HINT` quickly finds out whether a text may contain one. */
export const PRIVATE_NAME = `[\\w-]*(?:${ENDINGS.join('|')})|${NAMES.join('|')}`;
export const PRIVATE_HINT = [...ENDINGS, ...NAMES].join('|');

const privateName = new RegExp(`^(?:${PRIVATE_NAME})$`, 'i');

export const isPrivateName = (name: string): boolean => privateName.test(name);

/**
 * Whether an attribute of a cart line is private. Attributes are records with a "key" and a "value". A key that begins
 * with an underscore is hidden from shoppers, for example the proof that they may buy a product.
 */
export const isPrivateAttribute = (value: object): boolean =>
  'key' in value && typeof value.key === 'string' && (value.key.startsWith('_') || isPrivateName(value.key));
