import { CartErrorCode, CartWarningCode } from '@framework/storefront-api/enumerations';

/** An error in the storefront's response to a change. */
type UserError = { code: string | null; message: string; field?: readonly string[] | null };

/**
 * The reasons that shoppers are told: sold out, above the limit per customer, fewer left than wanted, or not sold here
 * (any more).
 */
export type RefusalReason = 'soldOut' | 'limit' | 'fewerLeft' | 'withdrawn';

/** Codes whose messages are written for shoppers. */
const OWN_RULES: readonly (string | null)[] = [CartErrorCode.MaximumExceeded, CartErrorCode.ValidationCustom];

/** The first match counts. A limit may have only a message, and no code. */
const reasons: readonly [reason: RefusalReason, fits: (error: UserError) => boolean][] = [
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

/** A change that the storefront has refused, or for which it lacks stock. The message is for reports. */
export class ShopifyError extends Error {
  override readonly name = 'ShopifyError';
  readonly reason: RefusalReason | undefined;
  /** The shop's text for the shopper, if it has one. */
  readonly ownWords: string | undefined;

  constructor(
    readonly userErrors: readonly UserError[],
    message?: string,
    readonly headers?: Readonly<Record<string, string>>,
  ) {
    const words = userErrors.map((error) => error.message).join('; ');
    super(message ? `${message} - ${words}` : words);
    this.reason = reasons.find(([, fits]) => userErrors.some(fits))?.[0];
    this.ownWords = userErrors.find(({ code }) => OWN_RULES.includes(code))?.message;
  }
}

export function handleShopifyErrors(
  userErrors?: readonly UserError[],
  message?: string,
  headers?: Readonly<Record<string, string>>,
): void {
  if (userErrors?.length) throw new ShopifyError(userErrors, message, headers);
}
