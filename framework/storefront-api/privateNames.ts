/**
 * What no log, report or event may tell: what lets somebody in or pay, who they are, and how to reach them. It goes by the
 * names under which it travels, as a header, a parameter, a variable or a member of an answer.
 */

/** Also at the end of longer names: "refreshToken", "Corla-Api-Key", "secondaryEmail". */
const ENDINGS = ['token', 'api-?key', 'cookie', 'password', 'email(?:address)?'];

const NAMES = [
  'authorization',
  'code_verifier',
  'id_token_hint',
  'vaultId',
  '(?:first|second|last|full|display|user)name',
  'phone\\w*',
  'birthdate',
  // Of an address only the country may be told.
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

/** Patterns for one whole name, and for a quick look whether a text may hold any. */
export const PRIVATE_NAME = `[\\w-]*(?:${ENDINGS.join('|')})|${NAMES.join('|')}`;
export const PRIVATE_HINT = [...ENDINGS, ...NAMES].join('|');

const privateName = new RegExp(`^(?:${PRIVATE_NAME})$`, 'i');

export const isPrivateName = (name: string): boolean => privateName.test(name);

/**
 * An attribute of a cart line tells its name in one member and its value in another. Those that begin with an underscore
 * are kept from shoppers: the proofs of what they may buy are among them.
 */
export const isPrivateAttribute = (value: object): boolean =>
  'key' in value && typeof value.key === 'string' && (value.key.startsWith('_') || isPrivateName(value.key));
