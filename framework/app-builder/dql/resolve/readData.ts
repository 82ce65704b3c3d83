import { fail, ok, type Result } from '@framework/results/results';
import type { Scope, ScopeWithPath } from '../tokens';

/**
 * The values that the ancestors of a component publish, starting with the nearest one. `tags` has the tags of each
 * value at the same index.
 */
export type ResolverContext = {
  readonly contexts: readonly unknown[];
  readonly tags?: readonly (readonly string[])[];
};

/** Adds a value as the nearest one. */
export const addContext = (
  { contexts, tags = [] }: ResolverContext,
  value: unknown,
  valueTags: readonly string[],
): ResolverContext => ({ contexts: [value, ...contexts], tags: [valueTags, ...tags] });

/** Returns the index of the value to which a scope refers, counted from the nearest one, or -1. */
function findPosition(scope: Scope, { contexts, tags = [] }: ResolverContext): number {
  switch (scope._tag) {
    case 'IndexedContext':
      return scope.value ?? 0;
    case 'RootContext':
      return contexts.length - 1;
    case 'TaggedIndexedContext': {
      const { index = 0, tag } = scope.value;
      let nearer = 0;
      return tags.findIndex((valueTags) => valueTags.includes(tag) && nearer++ === index);
    }
    default:
      // No component provides a value for the other scopes.
      return -1;
  }
}

/** Formats a scope as in an expression. */
export function formatScope(scope: Scope): string {
  switch (scope._tag) {
    case 'IndexedContext':
      return scope.value ? `$parent[${scope.value}]` : '$this';
    case 'TaggedIndexedContext':
      return `$(${scope.value.tag}${scope.value.index ? `[${scope.value.index}]` : ''})`;
    case 'RootContext':
      return '$root';
    default:
      return scope._tag === 'ExternalContext' ? '$external' : '$inspect';
  }
}

/** Reads data by its path, such as "$parent[1].title". A member that is `undefined` counts as found. */
export function readData(
  { dataContext, paths }: ScopeWithPath,
  context: ResolverContext,
): Result<unknown, string> {
  const position = findPosition(dataContext, context);
  if (!(position in context.contexts)) {
    return fail(`Nothing around the component is {{ ${formatScope(dataContext)} }}`);
  }
  let value = context.contexts[position];
  for (const { name } of paths) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, name)) {
      return fail(`Not found: ${name}`);
    }
    value = Reflect.get(value, name);
  }
  return ok(value);
}
