/*
 * Features of newer ECMAScript editions that Hermes supports. `tsconfig.android.json` excludes the rest, such as
 * `toSorted`, which Node.js and browsers have.
 */

interface Array<T> {
  findLast(predicate: (value: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(predicate: (value: T, index: number, all: T[]) => unknown): number;
  toReversed(): T[];
}

interface ReadonlyArray<T> {
  findLast(predicate: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  toReversed(): T[];
}

interface String {
  matchAll(pattern: RegExp): IterableIterator<RegExpExecArray>;
}

interface BigInt {
  toString(radix?: number): string;
}

// biome-ignore lint/suspicious/noShadowRestrictedNames: this is the global itself.
declare function BigInt(value: bigint | boolean | number | string): bigint;

interface ErrorConstructor {
  captureStackTrace(target: object, above?: unknown): void;
}

declare namespace Intl {
  interface DateTimeFormatOptions {
    hourCycle?: 'h11' | 'h12' | 'h23' | 'h24';
  }
}
