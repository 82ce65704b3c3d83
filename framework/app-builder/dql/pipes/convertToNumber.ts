import Big from 'big.js';

/** Converts a value to a number, or to NaN if it does not represent one. */
export const convertToNumber = (value: unknown): number =>
  typeof value !== 'object' || value === null || value instanceof Date || value instanceof Big
    ? Number(value)
    : Number.NaN;
