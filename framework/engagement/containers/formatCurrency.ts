/** An amount as a shopper reads it. A text counts as the number that it begins with, and any other as none. */
export function formatCurrency(amount: unknown, currency = 'USD', locale = 'en-US'): string {
  const value = Number.parseFloat(String(amount)) || 0;
  return new Intl.NumberFormat(locale, { currency, style: 'currency' }).format(value);
}
