import { isOk, mapOk, ok, type Result } from '@framework/results/results';
import { attempt } from '../attempt';
import { findPipe, runPipe } from '../pipes/registry';
import {
  type DqlToken,
  extractValueFromConstantLiteralToken,
  isMergeFieldLiteral,
  type MergedData,
  makeMergedData,
  type PipeFunction,
  type ResolvedPipeToken,
  resolvePipeToken,
} from '../tokens';
import { readField } from './dataRoots';
import { flatten } from './flatten';
import type { ResolverContext } from './ResolverContext';

export const getValue = ({ value }: MergedData): unknown => value;

/** Reads a constant. An invalid regular expression is a failure. */
const readConstant = (token: DqlToken): Result<unknown, string> =>
  attempt(() => ok(extractValueFromConstantLiteralToken(token)));

const resolveArguments =
  (context: ResolverContext) =>
  (pipe: PipeFunction): Result<ResolvedPipeToken, string> =>
    mapOk(resolvePipeToken(pipe))(flatten(pipe.args.map(resolveAST(context))));

function applyPipe(
  input: Result<MergedData, string>,
  { args, name }: ResolvedPipeToken,
): Result<MergedData, string> {
  const definition = findPipe(name);
  if (!isOk(definition)) return definition;
  return mapOk(makeMergedData)(runPipe(definition.ok)(...args)(mapOk(getValue)(input)));
}

/**
 * Evaluates a token. The arguments of all pipes are evaluated before the first pipe runs, so an argument that fails
 * makes the whole token fail, even if a pipe would have handled the failure.
 */
export const resolveAST =
  (context: ResolverContext) =>
  (token: DqlToken): Result<MergedData, string> => {
    const value = isMergeFieldLiteral(token) ? readField(context)(token) : readConstant(token);
    const operand = mapOk(makeMergedData)(value);
    if (token.pipes.length === 0) return operand;
    const pipes = flatten(token.pipes.map(resolveArguments(context)));
    return isOk(pipes) ? pipes.ok.reduce(applyPipe, operand) : pipes;
  };
