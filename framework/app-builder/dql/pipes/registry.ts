import { fail, isOk, ok, type Result } from '@framework/results/results';
import { attempt } from '../attempt';
import { flatten } from '../resolve/flatten';
import { conversionPipes } from './catalog/conversion';
import { datePipes } from './catalog/dates';
import { generalPipes } from './catalog/general';
import { numberPipes } from './catalog/numbers';
import { textPipes } from './catalog/text';
import type { Argument, PipeDefinition } from './PipeDefinition';

export const allPipes: readonly PipeDefinition[] = [
  ...conversionPipes,
  ...datePipes,
  ...numberPipes,
  ...textPipes,
  ...generalPipes,
];

export const pipes: ReadonlyMap<string, PipeDefinition> = new Map(
  allPipes.flatMap((pipe) => [pipe.identifier, ...(pipe.aliases ?? [])].map((name) => [name, pipe])),
);

export function findPipe(name: string): Result<PipeDefinition, string> {
  const pipe = pipes.get(name);
  return pipe ? ok(pipe) : fail(`Pipe not found: ${name}`);
}

/** Runs a pipe after its input and all of its arguments have passed their guards. */
export const runPipe =
  (definition: PipeDefinition) =>
  (...args: readonly Argument[]) =>
  (piped: Result<unknown, string>): Result<unknown, string> => {
    const { identifier: pipeName, parameterDescriptors, restParameterDescriptor: rest } = definition;
    const input = definition.inputGuard({ pipeName })(piped);
    if (!isOk(input)) return input;
    const parameters = flatten(
      parameterDescriptors.map(({ guard, name }, index) =>
        guard({ pipeName, parameterName: name })(args[index]),
      ),
    );
    if (!isOk(parameters)) return parameters;
    const restArguments = rest
      ? rest.guard({ pipeName, parameterName: rest.name })(args.slice(parameterDescriptors.length))
      : ok([]);
    if (!isOk(restArguments)) return restArguments;
    // Some pipes throw an error for a value that they can't read or write.
    return attempt(() => definition.pipe(input.ok, ...parameters.ok, ...restArguments.ok));
  };
