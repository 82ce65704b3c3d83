import { fail, isOk, ok, type Result } from '@framework/results/results';
import { attempt } from '../attempt';
import { datePipes } from './catalog/dates';
import { generalPipes } from './catalog/general';
import { numberPipes } from './catalog/numbers';
import { textPipes } from './catalog/text';
import { anyAsString, date, number, type Parameter, type Pipe, string, type Type } from './definePipe';

export const allPipes: readonly Pipe[] = [...generalPipes, ...datePipes, ...numberPipes, ...textPipes];

const pipes: ReadonlyMap<string, Pipe> = new Map(
  allPipes.flatMap((pipe) => [pipe.name, ...(pipe.aliases ?? [])].map((name) => [name, pipe])),
);

/** Pipes for these types return an earlier failure unchanged. All others put their name before it. */
const SINGLE_TYPES: readonly Type[] = [string, number, date, anyAsString];

function readArgument(pipe: Pipe, [name, type]: Parameter, args: readonly unknown[], index: number): unknown {
  const label = `${pipe.name}: Parameter ${name}`;
  if (index < args.length) return type.read(args[index], label);
  if (type.isOptional) return undefined;
  throw new Error(
    type.name === number.name ? `${label}: expected number, got undefined` : `${label} is required`,
  );
}

/** Passes the result of an expression's earlier part through a pipe. */
export function runPipe(
  name: string,
  input: Result<unknown, string>,
  args: readonly unknown[],
): Result<unknown, string> {
  const pipe = pipes.get(name);
  if (!pipe) return fail(`Pipe not found: ${name}`);
  if (pipe.isForFailures) return isOk(input) ? input : ok(pipe.run(undefined, ...args));
  if (!isOk(input)) return SINGLE_TYPES.includes(pipe.input) ? input : fail(`${pipe.name}: ${input.failure}`);
  return attempt(() => {
    const value = pipe.input.read(input.ok, pipe.name);
    const values = (pipe.parameters ?? []).map((each, index) => readArgument(pipe, each, args, index));
    return ok(pipe.run(value, ...values));
  });
}
