import { isObject } from '@framework/guards/isObject';

/** Whether a data source has an operation. The responses of the operation are outside input. */
export const offers = <N extends string>(
  source: unknown,
  operation: N,
): source is Readonly<Record<N, (...args: readonly unknown[]) => unknown>> =>
  isObject(source) && typeof source[operation] === 'function';
