import { distinctUntilChanged, filter, map, scan } from 'rxjs';
import { isEqual } from '../dql/pipes/isEqual';
import { addContext, type ResolverContext } from '../dql/resolve/ResolverContext';
import type { StoreEffect } from '../store/effects';
import { FormValidate } from './formActions';
import type { FormState } from './formState';
import { FORM_TAG } from './outerRoots';

/** Rules may read what other rules came to. Those that contradict themselves would never rest. */
const MOST_PASSES = 10;

type Pass = { readonly count: number; readonly state: FormState };

/** Whether a state differs only in what the last validation wrote there. */
const isSameInput = ({ errors: _, isValid: __, ...input }: FormState, state: FormState) =>
  Object.entries(input).every(([part, value]) => Reflect.get(state, part) === value);

function judge(state: FormState, outer: ResolverContext) {
  const context = addContext(state, FORM_TAG)(outer);
  const errors = Object.fromEntries(
    Object.entries(state.registeredFields).map(([name, { validate }]) => [name, validate(context)]),
  );
  return FormValidate.create(errors, !Object.values(errors).some(Boolean));
}

/** Keeps a form's errors up to date. Its rules read the state itself, which is ahead of the published one. */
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
