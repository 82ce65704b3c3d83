import { CartWarningCode } from '@framework/storefront-api/enumerations';

/** Why the storefront did not do what it was asked for. */
type Refusal = { code: string | null; message: string; field?: readonly string[] | null };

/**
 * What the shopper can be told of a refusal: it is gone, they have as many as one shopper may have, or as many as there
 * are, or it is not sold any more.
 */
export type RefusalReason = 'soldOut' | 'limit' | 'fewerLeft' | 'withdrawn';

/** The first that fits counts. Limits are the shop's own rules, which refuse in words only. */
const reasons: readonly [reason: RefusalReason, fits: (refusal: Refusal) => boolean][] = [
  [
    'soldOut',
    ({ code, message }) =>
      code === CartWarningCode.MerchandiseOutOfStock || message.includes('is already sold out'),
  ],
  ['limit', ({ message }) => message.includes('quantity limit')],
  ['fewerLeft', ({ code }) => code === CartWarningCode.MerchandiseNotEnoughStock],
  ['withdrawn', ({ field }) => Boolean(field?.includes('merchandiseId'))],
];

/** A change of the bag that the storefront refused. Its message holds the storefront's own words unchanged. */
export class ShopifyError extends Error {
  override readonly name = 'ShopifyError';
  readonly reason: RefusalReason | undefined;

  constructor(
    readonly userErrors: readonly Refusal[],
    message?: string,
    readonly headers?: Readonly<Record<string, string>>,
  ) {
    const words = userErrors.map((error) => error.message).join('; ');
    super(message ? `${message} - ${words}` : words);
    this.reason = reasons.find(([, fits]) => userErrors.some(fits))?.[0];
  }
}

export function handleShopifyErrors(
  userErrors?: readonly Refusal[],
  message?: string,
  headers?: Readonly<Record<string, string>>,
): void {
  if (userErrors?.length) throw new ShopifyError(userErrors, message, headers);
}
