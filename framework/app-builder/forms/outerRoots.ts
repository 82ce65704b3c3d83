import { isEqual } from '../dql/pipes/isEqual';
import {
  INDEXED_SCOPE_TAG,
  makeParentScope,
  makeTaggedIndexedScope,
  type Scope,
  type ScopeWithPath,
  TAGGED_INDEXED_SCOPE_TAG,
} from '../dql/tokens';
import type { FormState } from './formState';

export const FORM_TAG = 'Form';

/**
 * For the rules of a form, the form itself is the nearest value. Returns the scope of the same value outside the form,
 * or undefined for the form itself.
 */
function toOuterScope(scope: Scope): Scope | undefined {
  if (scope._tag === INDEXED_SCOPE_TAG) return scope.value ? makeParentScope(scope.value - 1) : undefined;
  if (scope._tag !== TAGGED_INDEXED_SCOPE_TAG || scope.value.tag !== FORM_TAG) return scope;
  return scope.value.index ? makeTaggedIndexedScope(FORM_TAG, scope.value.index - 1) : undefined;
}

/** Lists all values outside the form that its rules read. */
export function getOuterRoots(fields: FormState['registeredFields']): ScopeWithPath[] {
  const roots = Object.values(fields)
    .flatMap(({ subscriptionRoots }) => subscriptionRoots)
    .flatMap((root) => {
      const dataContext = toOuterScope(root.dataContext);
      return dataContext ? [{ ...root, dataContext }] : [];
    });
  return roots.filter((root, index) => roots.findIndex((other) => isEqual(other, root)) === index);
}
