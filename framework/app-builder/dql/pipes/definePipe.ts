import type { ParameterDescriptor, ParameterGuard, PipeDefinition } from './PipeDefinition';

/** The texts that explain a pipe, as functions that make several similar pipes take them. */
export type PipeDocs = Pick<
  PipeDefinition,
  'identifier' | 'aliases' | 'operator' | 'description' | 'example'
>;

/** Defines a pipe. The types make sure that its function takes the values that its guards let through. */
export const definePipe = <I, P extends readonly unknown[]>(
  definition: PipeDefinition<I, P, never>,
): PipeDefinition => definition;

export const parameter = <T>(
  name: string,
  type: string,
  description: string,
  guard: ParameterGuard<T>,
): ParameterDescriptor<T> => ({ name, type, description, guard });
