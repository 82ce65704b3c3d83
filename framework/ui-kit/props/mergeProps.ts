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
 * Lays the given properties over the defaults. Lists grow, and of two records the given one's members win; anything
 * else is replaced, even by a value that is expressly absent.
 */
export function mergeProps(defaults: Props | null | undefined, props: Props): Props {
  if (!defaults) return props;
  const merged = { ...defaults };
  for (const [key, value] of Object.entries(props)) merged[key] = mergeValue(merged[key], value);
  return merged;
}
