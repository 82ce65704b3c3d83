import type { Result } from '@framework/results/results';
import type { DqlToken, MergedData } from '../tokens';

/** Whom a guard's failure names. */
export type GuardContext = { readonly pipeName: string; readonly parameterName?: string };

/** An argument as evaluation hands it over, or still as it was written. */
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
  /** As authors are shown it. */
  readonly type: string;
  readonly guard: ParameterGuard<T>;
};

type Descriptors<P extends readonly unknown[]> = { readonly [K in keyof P]: ParameterDescriptor<P[K]> };

/** One pipe: what it takes, what it makes of it, and what authors are told of it. */
export type PipeDefinition<I = unknown, P extends readonly unknown[] = readonly unknown[], R = unknown> = {
  /** Its name. Every failure begins with it. */
  readonly identifier: string;
  readonly aliases?: readonly string[];
  readonly operator?: string;
  readonly description: string;
  /** An expression with this pipe, and what it gives. */
  readonly example: readonly [expression: string, result: string];
  readonly inputGuard: InputGuard<I>;
  readonly pipedInputType: string;
  readonly parameterDescriptors: readonly [...Descriptors<P>];
  readonly restParameterDescriptor?: { readonly name: string; readonly guard: RestGuard<R> };
  readonly outputType: string;
  pipe(input: I, ...args: [...P, ...R[]]): Result<unknown, string>;
};
