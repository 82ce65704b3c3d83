import { describeType } from '@framework/app-builder/dql/pipes/descriptors';
import { ensureInput } from '@framework/app-builder/dql/pipes/inputGuards';
import type { RestGuard } from '@framework/app-builder/dql/pipes/PipeDefinition';
import { ensurePresent, ensureString } from '@framework/app-builder/dql/pipes/parameterGuards';
import { pipes } from '@framework/app-builder/dql/pipes/registry';
import { flatten } from '@framework/app-builder/dql/resolve/flatten';

/* Guards for further pipes. */

type Options = { readonly coerce?: boolean };

/** Returns all pipes by name and alias. */
export const getPipesMap = () => pipes;

const boolean = describeType('boolean', (value) => typeof value === 'boolean');

export const inputBoolean = ({ coerce }: Options) =>
  ensureInput('boolean', boolean.guard, coerce ? Boolean : undefined);
export const inputArray = ({ coerce }: Options = {}) =>
  ensureInput<unknown[]>('Array', Array.isArray, coerce ? (value) => [value] : undefined);

export const ensureBoolean = ({ coerce }: Options = {}) =>
  ensurePresent(boolean, coerce ? Boolean : undefined);
export const pathRestParameter: RestGuard<string> = (context) => (args) =>
  flatten(
    args.map((argument, index) =>
      ensureString({ coerce: true })({ ...context, parameterName: `${context.parameterName}[${index}]` })(
        argument,
      ),
    ),
  );
