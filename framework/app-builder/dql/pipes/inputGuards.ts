import { fail, flatMap, isOk, ok } from '@framework/results/results';
import { attempt } from '../attempt';
import { convertToNumber } from './convertToNumber';
import { number, string, type TypeDescriptor } from './descriptors';
import { getContextText, typeMismatch } from './failures';
import { outputToString } from './outputToString';
import type { InputGuard } from './PipeDefinition';

type Options = { readonly coerce?: boolean };

/** Creates a guard for the input of a pipe. It returns a previous failure unchanged. */
export const ensureInput =
  <T>(type: string, guard: (value: unknown) => value is T, convert?: (value: unknown) => T): InputGuard<T> =>
  (context) =>
    flatMap((value) => {
      if (guard(value)) return ok(value);
      const converted = convert?.(value);
      return converted === undefined || Number.isNaN(converted)
        ? typeMismatch(context, type, outputToString(value))
        : ok(converted);
    });

export const inputString = ({ coerce }: Options = {}) =>
  ensureInput('string', string.guard, coerce ? outputToString : undefined);
export const inputNumber = ({ coerce }: Options = {}) =>
  ensureInput('number', number.guard, coerce ? convertToNumber : undefined);
export const inputDate = ensureInput('Date', (value) => value instanceof Date);

/** Unlike the guards above, this one also prefixes a previous failure with the pipe's name. */
export const asInputGuard =
  <T>(descriptor: TypeDescriptor<T>): InputGuard<T> =>
  (context) =>
  (input) => {
    const checked = flatMap((value) => attempt(() => ok(descriptor.check(value))))(input);
    return isOk(checked) ? checked : fail(`${getContextText(context)}: ${checked.failure}`);
  };

/** Creates a guard that tries the fallback if the primary guard fails. */
export const inputAlt =
  <B>(makeFallback: () => InputGuard<B>) =>
  <A>(primary: InputGuard<A>): InputGuard<A | B> =>
  (context) =>
  (input) => {
    const result = primary(context)(input);
    return isOk(result) ? result : makeFallback()(context)(input);
  };
