import type { ParameterDescriptor, ParameterGuard, PipeDefinition } from './PipeDefinition';

/** What a maker of similar pipes is told of each. */
export type PipeFacts = Pick<
  PipeDefinition,
  'identifier' | 'aliases' | 'operator' | 'description' | 'example'
>;

/** Checks that the function takes what the guards let through. */
export const definePipe = <I, P extends readonly unknown[]>(
  definition: PipeDefinition<I, P, never>,
): PipeDefinition => definition;

export const parameter = <T>(
  name: string,
  type: string,
  description: string,
  guard: ParameterGuard<T>,
): ParameterDescriptor<T> => ({ name, type, description, guard });
