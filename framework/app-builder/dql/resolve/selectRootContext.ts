import { fail, ok, type Result } from '@framework/results/results';
import { formatAST } from '../text/formatAST';
import {
  INDEXED_SCOPE_TAG,
  type MergeField,
  makeEmptyRootToken,
  makeMergeField,
  ROOT_SCOPE_TAG,
  type Scope,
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

/** Finds the value from which a merge field reads. An ancestor of the component provides it. */
export function selectRootContext(
  { value: { dataContext } }: MergeField,
  context: ResolverContext,
): Result<unknown, string> {
  const position = findPosition(dataContext, context);
  return position in context.contexts
    ? ok(context.contexts[position])
    : fail(`Nothing around the component is ${formatAST([makeMergeField(makeEmptyRootToken(dataContext))])}`);
}
