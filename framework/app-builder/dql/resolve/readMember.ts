import { fail, ok, type Result } from '@framework/results/results';

/** Reads a member of a record, or an element of a list by its index. A member that is `undefined` counts as found. */
export const readMember = (container: unknown, name: string): Result<unknown, string> =>
  typeof container === 'object' && container !== null && Object.hasOwn(container, name)
    ? ok(Reflect.get(container, name))
    : fail(`Not found: ${name}`);
