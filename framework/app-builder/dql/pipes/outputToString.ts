import Big from 'big.js';

function toJson(value: unknown): string {
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    // A record that contains itself has no JSON.
    return String(value);
  }
}

/** The text of any value, as a page shows it. */
export function outputToString(value: unknown): string {
  if (value === undefined || value === null) return '';
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? String(value) : value.toISOString();
  if (value instanceof Big) return value.toFixed();
  return typeof value === 'object' && !(value instanceof RegExp) ? toJson(value) : String(value);
}
