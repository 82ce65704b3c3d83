import { isValidElement } from 'react';

type Props = Record<string, unknown>;

function mergeValue(defaultValue: unknown, value: unknown): unknown {
  if (!defaultValue) return value;
  if (Array.isArray(defaultValue)) return defaultValue.concat(value);
  if (typeof defaultValue !== 'object' || isValidElement(defaultValue)) return value;
  if (typeof value === 'object') return { ...defaultValue, ...value };
  return typeof value === 'number' ? [defaultValue, value] : defaultValue;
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
