import { fail, ok, type Result } from '@framework/results/results';
import { formatAST } from '../text/formatAST';
import {
  INDEXED_SCOPE_TAG,
  makeEmptyRootToken,
  makeMergeField,
  ROOT_SCOPE_TAG,
  type Scope,
  type ScopeWithPath,
  TAGGED_INDEXED_SCOPE_TAG,
} from '../tokens';
import type { ResolverContext } from './ResolverContext';

/** Returns the index of the value to which a scope refers, counted from the nearest one, or -1. */
function findPosition(scope: Scope, { contexts, tags = [] }: ResolverContext): number {
  switch (scope._tag) {
    case INDEXED_SCOPE_TAG:
      return scope.value ?? 0;
    case ROOT_SCOPE_TAG:
      return contexts.length - 1;
    case TAGGED_INDEXED_SCOPE_TAG: {
      const { index = 0, tag } = scope.value;
      let nearer = 0;
      return tags.findIndex((valueTags) => valueTags.includes(tag) && nearer++ === index);
    }
    default:
      // No component provides a value for the other scopes.
      return -1;
  }
}

/** Reads the value at a path, such as "$parent[1].title". A member that is `undefined` counts as found. */
export function readPath(
  { dataContext, paths }: ScopeWithPath,
  context: ResolverContext,
): Result<unknown, string> {
  const position = findPosition(dataContext, context);
  if (!(position in context.contexts)) {
    const scope = formatAST([makeMergeField(makeEmptyRootToken(dataContext))]);
    return fail(`Nothing around the component is ${scope}`);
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
