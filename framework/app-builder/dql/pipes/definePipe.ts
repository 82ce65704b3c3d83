import type { Type } from './types';

export type Parameter<T = unknown> = readonly [name: string, type: Type<T>];

/** A pipe of the data query language, with the types that it accepts and its documentation for authors of pages. */
export type Pipe<I = unknown, P extends readonly unknown[] = readonly unknown[]> = {
  readonly name: string;
  readonly aliases?: readonly string[];
  readonly description: string;
  /** An expression with this pipe, and its result on 1 January 2024. */
  readonly example: readonly [expression: string, result: string];
  readonly input: Type<I>;
  readonly parameters?: readonly [...{ readonly [K in keyof P]: Parameter<P[K]> }];
  /** The name of the result's type. */
  readonly output: string;
  /** Whether the pipe runs only if the expression has failed before it. All others run only if it has not. */
  readonly isForFailures?: boolean;
  /** Returns the result, or throws an error if there is none. */
  run(input: I, ...args: P): unknown;
};

/** Defines a pipe. The compiler checks that its function accepts the types of its input and parameters. */
export const definePipe = <I, P extends readonly unknown[]>(pipe: Pipe<I, P>): Pipe => pipe;
