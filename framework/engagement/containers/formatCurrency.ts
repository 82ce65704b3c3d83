/** Writes an amount as a price. A text counts as the number that it begins with, and anything else as 0. */
export function formatCurrency(amount: unknown, currency = 'USD', locale = 'en-US'): string {
  const value = Number.parseFloat(String(amount)) || 0;
  return new Intl.NumberFormat(locale, { currency, style: 'currency' }).format(value);
}
