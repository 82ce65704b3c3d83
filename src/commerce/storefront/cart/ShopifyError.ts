import { CartErrorCode, CartWarningCode } from '@framework/storefront-api/enumerations';

/** An error in the storefront's response to a change. */
type UserError = { code: string | null; message: string; field?: readonly string[] | null };

/**
 * The reasons that have a message for shoppers: sold out, above the limit per customer, fewer left than requested, or
 * not sold in this region (any more).
 */
export type RefusalReason = 'soldOut' | 'limit' | 'fewerLeft' | 'withdrawn';

/** Codes whose messages are written for shoppers. */
const DISPLAYABLE_CODES: readonly (string | null)[] = [
  CartErrorCode.MaximumExceeded,
  CartErrorCode.ValidationCustom,
];

/** The first match is used. A limit may have only a message, and no code. */
const reasons: readonly [reason: RefusalReason, matches: (error: UserError) => boolean][] = [
  [
    'soldOut',
    ({ code, message }) =>
      code === CartWarningCode.MerchandiseOutOfStock || message.includes('is already sold out'),
  ],
  [
    'limit',
    ({ code, message }) => code === CartErrorCode.MaximumExceeded || message.includes('quantity limit'),
  ],
  ['fewerLeft', ({ code }) => code === CartWarningCode.MerchandiseNotEnoughStock],
  [
    'withdrawn',
    ({ code, field }) =>
      code === CartErrorCode.MerchandiseNotApplicable || Boolean(field?.includes('merchandiseId')),
  ],
];

/** Thrown when the storefront refuses a change, or has too little stock for it. The message is for error reports. */
export class ShopifyError extends Error {
  override readonly name = 'ShopifyError';
  readonly reason: RefusalReason | undefined;
  /** The shop's error message to display, if it has one. */
  readonly displayMessage: string | undefined;

  constructor(
    readonly userErrors: readonly UserError[],
    message?: string,
    readonly headers?: Readonly<Record<string, string>>,
  ) {
    const messages = userErrors.map((error) => error.message).join('; ');
    super(message ? `${message} - ${messages}` : messages);
    this.reason = reasons.find(([, matches]) => userErrors.some(matches))?.[0];
    this.displayMessage = userErrors.find(({ code }) => DISPLAYABLE_CODES.includes(code))?.message;
  }
}
