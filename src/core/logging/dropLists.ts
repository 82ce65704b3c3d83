/* The breadcrumbs and errors that are excluded from crash reports. */

/** Parts of the messages of dropped breadcrumbs. */
export const DROPPED_BREADCRUMBS = [
  '%c action',
  '%c error',
  '%c next state',
  '%c prev state',
  'Data Source Type',
  'Require cycle',
  'Running application',
  'Unbalanced calls start/end for',
];

/** Prefixes of console lines that only repeat other breadcrumbs. */
export const DROPPED_CONSOLE_PREFIXES = ['%c', 'Breadcrumb:'];

/** Parts of the messages of dropped errors, unless remote configuration has its own list. */
export const DROPPED_ERRORS = [
  "Cannot read property 'headers' of undefined",
  "You've reached the quantity limit",
  'CREDENTIALS_INVALID',
  'Could not find customer',
  'Data has no id.',
  'Email has already been taken',
  'Error fetching product',
  'Error loading product data.',
  'GraphQL Error (Code: 401)',
  'GraphQL Error (Code: 502)',
  'GraphQL Error (Code: 504)',
  'Invalid session token.',
  'Network Error',
  'No customer access token stored.',
  'Nothing to pop',
  'Record Not Found',
  'Refresh token is expired.',
  'Require Authentication',
  'Unable to connect to the server. Check your connection and try again.',
  'Uncaught exception',
  'Unidentified customer',
  'We have sent an email to',
  'has not been registered. This can happen if',
  'invalid id: {"response":{"data":{"cart":null}',
  'undefined',
];

/** Prefixes of error messages that are always dropped. */
export const DROPPED_ERROR_PREFIXES = ["component with id: 'Modal"];
