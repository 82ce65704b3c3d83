import { fail, isOk, ok, type Result } from '@framework/results/results';
import { attempt } from '../attempt';
import { outputToString } from '../pipes/outputToString';
import { runPipe } from '../pipes/registry';
import type { DqlExpression, DqlToken } from '../tokens';
import { isToken } from './isToken';
import { type ResolverContext, readData } from './readData';

/** Combines many results into one: all of their values, or the first failure. */
function flatten<T, F>(results: readonly Result<T, F>[]): Result<T[], F> {
  const values: T[] = [];
  for (const result of results) {
    if (!isOk(result)) return result;
    values.push(result.ok);
  }
  return ok(values);
}

/** Returns the value of a token before its pipes. */
function evaluateOperand(token: DqlToken, context: ResolverContext): Result<unknown, string> {
  switch (token._tag) {
    case 'MergeField':
      return readData(token.value, context);
    case 'StringLiteral':
    case 'NumberLiteral':
    case 'BooleanLiteral':
      return ok(token.value);
    case 'RegExpLiteral':
      // Throws an error if it is invalid.
      return attempt(() => ok(new RegExp(token.value.source, token.value.flags)));
    default:
      return ok(token._tag === 'NullLiteral' ? null : undefined);
  }
}

/**
 * Evaluates a token. The arguments of all pipes are evaluated before the first pipe runs, so an argument that fails
 * makes the whole token fail, even if a pipe would have handled the failure.
 */
function evaluateToken(token: DqlToken, context: ResolverContext): Result<unknown, string> {
  const args = flatten(
    token.pipes.map((pipe) => flatten(pipe.args.map((argument) => evaluateToken(argument, context)))),
  );
  if (!isOk(args)) return args;
  const value = evaluateOperand(token, context);
  return token.pipes.reduce((input, { name }, index) => runPipe(name, input, args.ok[index] ?? []), value);
}

const evaluateUntrusted = (token: unknown, context: ResolverContext): Result<unknown, string> =>
  isToken(token) ? evaluateToken(token, context) : fail('This is no expression');

/**
 * Returns the value of an expression's first token. Published values may be anything, so an error while reading one
 * becomes a failure instead of breaking the render.
 */
export const evaluate = ([token]: DqlExpression, context: ResolverContext): Result<unknown, string> =>
  attempt(() => evaluateUntrusted(token, context));

/** Returns the text of a whole expression, with "!error" for each token that failed. */
export const evaluateText = (expression: DqlExpression, context: ResolverContext): Result<string, string> =>
  attempt(() => {
    const values = expression.map((token) => evaluateUntrusted(token, context));
    return ok(values.map((value) => (isOk(value) ? outputToString(value.ok) : '!error')).join(''));
  });
