import { isEqual } from '../dql/pipes/isEqual';
import type { Scope, ScopeWithPath } from '../dql/tokens';
import type { FormState } from './formState';

export const FORM_TAG = 'Form';

/**
 * For the rules of a form, the form itself is the nearest value. Returns the scope of the same value outside the form,
 * or undefined for the form itself.
 */
function toOuterScope(scope: Scope): Scope | undefined {
  if (scope._tag === 'IndexedContext') {
    return scope.value ? { ...scope, value: scope.value - 1 } : undefined;
  }
  if (scope._tag !== 'TaggedIndexedContext' || scope.value.tag !== FORM_TAG) return scope;
  const { index, tag } = scope.value;
  return index ? { ...scope, value: { index: index - 1, tag } } : undefined;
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
