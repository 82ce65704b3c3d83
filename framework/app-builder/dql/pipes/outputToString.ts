import Big from 'big.js';

function toJson(value: unknown): string {
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    // A circular structure has no JSON.
    return String(value);
  }
}

/** Converts any value to the text that a page shows. */
export function outputToString(value: unknown): string {
  if (value === undefined || value === null) return '';
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? String(value) : value.toISOString();
  if (value instanceof Big) return value.toFixed();
  return typeof value === 'object' && !(value instanceof RegExp) ? toJson(value) : String(value);
}
