import { isObject } from '@framework/guards/isObject';

/** Returns whether a data source has an operation. The operation's responses are untrusted input. */
export const hasOperation = <N extends string>(
  source: unknown,
  operation: N,
): source is Readonly<Record<N, (...args: readonly unknown[]) => unknown>> =>
  isObject(source) && typeof source[operation] === 'function';
