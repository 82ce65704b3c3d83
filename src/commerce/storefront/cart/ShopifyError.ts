import { CartWarningCode } from '@framework/storefront-api/enumerations';

/** Why the storefront did not do what it was asked for. */
type Refusal = { code: string | null; message: string; field?: readonly string[] | null };

/** What the shopper can be told of a refusal: it is gone, or they have as many as they can get. */
export type RefusalReason = 'soldOut' | 'limit';

/** Limits are the shop's own rules, which refuse in words only. */
const REASONS: readonly [reason: RefusalReason, code: string, words: string][] = [
  ['soldOut', CartWarningCode.MerchandiseOutOfStock, 'is already sold out'],
  ['limit', CartWarningCode.MerchandiseNotEnoughStock, 'quantity limit'],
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
    const reasons = userErrors.map((error) => error.message).join('; ');
    super(message ? `${message} - ${reasons}` : reasons);
    const found = REASONS.find(
      ([, code, words]) => reasons.includes(words) || userErrors.some((error) => error.code === code),
    );
    this.reason = found?.[0];
  }
}

export function handleShopifyErrors(
  userErrors?: readonly Refusal[],
  message?: string,
  headers?: Readonly<Record<string, string>>,
): void {
  if (userErrors?.length) throw new ShopifyError(userErrors, message, headers);
}
