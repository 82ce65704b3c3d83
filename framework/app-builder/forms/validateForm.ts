import { distinctUntilChanged, filter, map, scan } from 'rxjs';
import { isEqual } from '../dql/pipes/isEqual';
import { addContext, type ResolverContext } from '../dql/resolve/ResolverContext';
import type { StoreEffect } from '../store/effects';
import { FormValidate } from './formActions';
import type { FormState } from './formState';
import { FORM_TAG } from './outerRoots';

/**
 * How often a form is checked for one change. Rules may read the errors of other rules, and rules that contradict
 * themselves would change these errors without end.
 */
const MOST_PASSES = 10;

type Pass = { readonly count: number; readonly state: FormState };

/** Whether two states differ in nothing but the results of the last check. */
const isSameInput = ({ errors: _, isValid: __, ...input }: FormState, state: FormState) =>
  Object.entries(input).every(([part, value]) => Reflect.get(state, part) === value);

function judge(state: FormState, outer: ResolverContext) {
  const context = addContext(state, FORM_TAG)(outer);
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
      filter(({ count }) => count <= MOST_PASSES),
      map(({ state }) => judge(state, outer)),
    );
