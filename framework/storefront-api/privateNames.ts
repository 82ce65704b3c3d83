/*
 * Names of data that no log, report, or event may contain: credentials, cards, and a person's name, address, and
 * contact data. They cover headers, parameters, variables, and fields.
 */

/** These names also match at the end of longer ones: "refreshToken", "Corla-Api-Key", "secondaryEmail". */
const ENDINGS = ['token', 'api-?key', 'cookie', 'password', 'email(?:address)?'];

const NAMES = [
  'authorization',
  'code_verifier',
  'id_token_hint',
  'vaultId',
  // The number of a gift card. Without word boundaries, it would match many words.
  String.raw`\bgan\b`,
  '(?:first|second|last|full|display|user)name',
  'phone\\w*',
  'birthdate',
  // Only the country of an address may be logged.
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

/** `PRIVATE_NAME` matches a whole name. `PRIVATE_HINT` is a quick check whether a text may contain one. */
export const PRIVATE_NAME = `[\\w-]*(?:${ENDINGS.join('|')})|${NAMES.join('|')}`;
export const PRIVATE_HINT = [...ENDINGS, ...NAMES].join('|');

const privateName = new RegExp(`^(?:${PRIVATE_NAME})$`, 'i');

export const isPrivateName = (name: string): boolean => privateName.test(name);

/**
 * Returns whether an attribute of a cart line is private. Attributes are objects with a "key" and a "value". A key that
 * starts with an underscore is hidden from shoppers, for example the proof that they may buy a product.
 */
export const isPrivateAttribute = (value: object): boolean =>
  'key' in value && typeof value.key === 'string' && (value.key.startsWith('_') || isPrivateName(value.key));
