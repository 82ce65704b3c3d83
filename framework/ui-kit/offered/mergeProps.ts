import { isValidElement } from 'react';

type Props = Record<string, unknown>;

function mergeValue(standard: unknown, given: unknown): unknown {
  if (!standard) return given;
  if (Array.isArray(standard)) return standard.concat(given);
  if (typeof standard !== 'object' || isValidElement(standard)) return given;
  if (typeof given === 'object') return { ...standard, ...given };
  return typeof given === 'number' ? [standard, given] : standard;
}

/**
 * Merges the given props over the defaults. A given value is appended to a default array, and merged into a default
 * object. It replaces any other default, even if it is `undefined`.
 */
export function mergeProps(defaults: Props | null | undefined, props: Props): Props {
  if (!defaults) return props;
  const merged = { ...defaults };
  for (const [key, value] of Object.entries(props)) merged[key] = mergeValue(merged[key], value);
  return merged;
}
