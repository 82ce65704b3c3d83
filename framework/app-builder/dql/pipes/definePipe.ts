import type { ParameterDescriptor, ParameterGuard, PipeDefinition } from './PipeDefinition';

/** The documentation of a pipe, as a parameter of functions that create several similar pipes. */
export type PipeDocs = Pick<
  PipeDefinition,
  'identifier' | 'aliases' | 'operator' | 'description' | 'example'
>;

/** Defines a pipe. The types ensure that its function accepts the values that pass its guards. */
export const definePipe = <I, P extends readonly unknown[]>(
  definition: PipeDefinition<I, P, never>,
): PipeDefinition => definition;

export const parameter = <T>(
  name: string,
  type: string,
  description: string,
  guard: ParameterGuard<T>,
): ParameterDescriptor<T> => ({ name, type, description, guard });
