import type { Result } from '@framework/results/results';
import type { DqlToken, MergedData } from '../tokens';

/** The names of the pipe and the parameter that a guard checks, for its error message. */
export type GuardContext = { readonly pipeName: string; readonly parameterName?: string };

/** An argument of a pipe, evaluated or not. */
export type Argument = MergedData | DqlToken;

export type InputGuard<T = unknown> = (
  context: GuardContext,
) => (input: Result<unknown, string>) => Result<T, string>;
export type ParameterGuard<T = unknown> = (
  context: GuardContext,
) => (argument?: Argument) => Result<T, string>;
export type RestGuard<T = unknown> = (
  context: GuardContext,
) => (args: readonly Argument[]) => Result<readonly T[], string>;

export type ParameterDescriptor<T = unknown> = {
  readonly name: string;
  readonly description: string;
  /** The type as shown to authors of pages. */
  readonly type: string;
  readonly guard: ParameterGuard<T>;
};

type Descriptors<P extends readonly unknown[]> = { readonly [K in keyof P]: ParameterDescriptor<P[K]> };

/**
 * A pipe of the data query language: its input, parameters and function, and its documentation for authors of pages.
 */
export type PipeDefinition<I = unknown, P extends readonly unknown[] = readonly unknown[], R = unknown> = {
  /** The name of the pipe. Every failure of the pipe starts with it. */
  readonly identifier: string;
  readonly aliases?: readonly string[];
  readonly operator?: string;
  readonly description: string;
  /** An expression with this pipe, and its result on 1 January 2024. */
  readonly example: readonly [expression: string, result: string];
  readonly inputGuard: InputGuard<I>;
  readonly pipedInputType: string;
  readonly parameterDescriptors: readonly [...Descriptors<P>];
  readonly restParameterDescriptor?: { readonly name: string; readonly guard: RestGuard<R> };
  readonly outputType: string;
  pipe(input: I, ...args: [...P, ...R[]]): Result<unknown, string>;
};
