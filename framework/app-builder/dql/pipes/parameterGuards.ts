import { isOk, ok } from '@framework/results/results';
import { extractValueFromConstantLiteralToken, isMergedData, isMergeFieldLiteral } from '../tokens';
import { convertToNumber } from './convertToNumber';
import { instanceOf, number, string, type TypeDescriptor } from './descriptors';
import { requiredParameter, typeMismatch } from './failures';
import { outputToString } from './outputToString';
import type { Argument, ParameterGuard } from './PipeDefinition';

type Options = { readonly coerce?: boolean };

export function getValue(argument?: Argument): unknown {
  if (!argument) return undefined;
  return isMergedData(argument) || isMergeFieldLiteral(argument)
    ? argument.value
    : extractValueFromConstantLiteralToken(argument);
}

const operandToString = (argument?: Argument): string =>
  argument ? outputToString(getValue(argument)) : 'undefined';

export const asParameterGuard =
  <T>(descriptor: TypeDescriptor<T>): ParameterGuard<T> =>
  (context) =>
  (argument) => {
    const value = getValue(argument);
    return descriptor.guard(value)
      ? ok(value)
      : typeMismatch(context, `${descriptor}`, operandToString(argument));
  };

/** Creates a guard for an argument of a pipe. A missing argument has a separate error message. */
export const ensurePresent =
  <T>(descriptor: TypeDescriptor<T>, convert?: (value: unknown) => T): ParameterGuard<T> =>
  (context) =>
  (argument) => {
    if (!argument) return requiredParameter(context);
    return convert ? ok(convert(getValue(argument))) : asParameterGuard(descriptor)(context)(argument);
  };

export const ensureString = ({ coerce }: Options = {}) =>
  ensurePresent(string, coerce ? outputToString : undefined);
export const ensureRegExp = () => ensurePresent(instanceOf(RegExp));

export const ensureNumber =
  ({ coerce }: Options = {}): ParameterGuard<number> =>
  (context) =>
  (argument) => {
    const converted = coerce ? convertToNumber(getValue(argument)) : Number.NaN;
    return Number.isNaN(converted) ? asParameterGuard(number)(context)(argument) : ok(converted);
  };

export const alt =
  <B>(makeFallback: () => ParameterGuard<B>) =>
  <A>(primary: ParameterGuard<A>): ParameterGuard<A | B> =>
  (context) =>
  (argument) => {
    const result = primary(context)(argument);
    return isOk(result) ? result : makeFallback()(context)(argument);
  };
