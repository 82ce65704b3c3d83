import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big from 'big.js';
import { i18n } from '@/i18n/i18n';

/** The amount as text in the language in force; nothing for a missing amount or one of zero. */
export function getPrice(price: CurrencyValue | null | undefined, isRounded = false): string | undefined {
  if (!price?.value || price.value.eq(0)) return undefined;
  if (!isRounded) return i18n.currency(price);
  const whole = { ...price, value: price.value.round(0, Big.roundHalfUp) };
  return i18n.currency(whole, undefined, { minimumFractionDigits: 0, maximumFractionDigits: 0 });
}

type VoskMoney = { amount?: string | null };

/** Gives the record's own amount a second fraction digit where it has just one. */
export function formatVoskPrice<T extends VoskMoney | null | undefined>(money: T): T {
  if (money?.amount?.split('.')[1]?.length === 1) money.amount += '0';
  return money;
}

/** Grouped as the device writes numbers. */
export const roundDiscountPoints = (points: number): string =>
  points.toLocaleString(undefined, { maximumFractionDigits: 2 });
