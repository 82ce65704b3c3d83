import { distinctUntilChanged, filter, map, scan } from 'rxjs';
import { isEqual } from '../dql/pipes/isEqual';
import { addContext, type ResolverContext } from '../dql/resolve/ResolverContext';
import type { StoreEffect } from '../store/effects';
import { FormValidate } from './formActions';
import type { FormState } from './formState';
import { FORM_TAG } from './outerRoots';

/**
 * The maximum number of validations per change. Rules may read the errors of other rules, and contradictory rules would
 * change these errors endlessly.
 */
const MAX_PASSES = 10;

type Pass = { readonly count: number; readonly state: FormState };

/** Returns whether two states differ only in the results of the last validation. */
const isSameInput = ({ errors: _, isValid: __, ...input }: FormState, state: FormState) =>
  Object.entries(input).every(([key, value]) => Reflect.get(state, key) === value);

function validateFields(state: FormState, outer: ResolverContext) {
  const context = addContext(outer, state, [FORM_TAG]);
  const errors = Object.fromEntries(
    Object.entries(state.registeredFields).map(([name, { validate }]) => [name, validate(context)]),
  );
  return FormValidate.create(errors, !Object.values(errors).some(Boolean));
}

/**
 * Keeps the errors of a form up to date. The rules read the store's own state, which is newer than the published one.
 */
export const validateForm =
  (outer: ResolverContext): StoreEffect<FormState> =>
  (_, state$) =>
    state$.pipe(
      distinctUntilChanged<FormState>(isEqual),
      map((state): Pass => ({ count: 1, state })),
      scan((before, { state }) => ({
        count: isSameInput(before.state, state) ? before.count + 1 : 1,
        state,
      })),
      filter(({ count }) => count <= MAX_PASSES),
      map(({ state }) => validateFields(state, outer)),
    );
