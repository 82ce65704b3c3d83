/**
 * Formats an amount as a price. Strings are parsed up to the first invalid character, and anything else counts as 0.
 */
export function formatCurrency(amount: unknown, currency = 'USD', locale = 'en-US'): string {
  const value = Number.parseFloat(String(amount)) || 0;
  return new Intl.NumberFormat(locale, { currency, style: 'currency' }).format(value);
}
