import Big from 'big.js';

/** The number that a value stands for; NaN where it stands for none. */
export const convertToNumber = (value: unknown): number =>
  typeof value !== 'object' || value === null || value instanceof Date || value instanceof Big
    ? Number(value)
    : Number.NaN;
