/** The currencies of the stores, with their value for one US dollar and the step to which prices are rounded. */
export const currencies = {
  USD: { rate: 1, step: 1 },
  CAD: { rate: 1.35, step: 5 },
  EUR: { rate: 0.95, step: 5 },
  GBP: { rate: 0.85, step: 5 },
  JPY: { rate: 158, step: 100 },
  AUD: { rate: 1.5, step: 5 },
  NZD: { rate: 1.65, step: 5 },
  CHF: { rate: 0.95, step: 5 },
  SEK: { rate: 10.8, step: 10 },
  DKK: { rate: 7.1, step: 10 },
  NOK: { rate: 11, step: 10 },
  PLN: { rate: 4.1, step: 10 },
  CZK: { rate: 23.5, step: 50 },
  HKD: { rate: 7.8, step: 10 },
  SGD: { rate: 1.35, step: 5 },
  KRW: { rate: 1380, step: 1000 },
  TWD: { rate: 32, step: 50 },
  MXN: { rate: 19, step: 50 },
  AED: { rate: 3.7, step: 5 },
} as const;

export type CurrencyName = keyof typeof currencies;
