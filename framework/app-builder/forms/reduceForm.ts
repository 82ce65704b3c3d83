import { type Action, matches } from '../store/actions';
import { combineActionReducers, on, type Updater } from '../store/reducers';
import {
  FormBlur,
  FormError,
  FormFocus,
  FormRegister,
  FormReset,
  FormSetValue,
  FormSubmit,
  FormSubmitted,
  FormTouch,
  FormUnregister,
  FormUntouch,
  FormUnvisited,
  FormValidate,
  FormVisited,
} from './formActions';
import type { FormState } from './formState';

type ByField<T> = Readonly<Record<string, T>>;
type FieldAction = Action<{ name: string }>;

const put = <T>(record: ByField<T>, name: string, value: T): ByField<T> => ({ ...record, [name]: value });

function drop<T>(record: ByField<T>, name: string): ByField<T> {
  const { [name]: _, ...others } = record;
  return others;
}

/**
 * Returns whether a field is marked as touched or visited. Only own properties count, since a field may have the name
 * of an inherited one.
 */
const isMarked = (marks: ByField<boolean>, name: string) =>
  Object.hasOwn(marks, name) && marks[name] === true;

const mark =
  (flag: 'touched' | 'visited', isSet: boolean) =>
  ({ payload: { name } }: FieldAction): Updater<FormState> =>
  (state) => ({ ...state, [flag]: put(state[flag], name, isSet) });

const getDefault = ({ registeredFields }: FormState, name: string): unknown =>
  Object.hasOwn(registeredFields, name) ? registeredFields[name]?.defaultValue : undefined;

export const reduceForm = combineActionReducers<FormState>(
  on(matches(FormRegister), ({ payload: { options } }) => (state) => {
    const { defaultValue, name } = options;
    return {
      ...state,
      registeredFields: put(state.registeredFields, name, options),
      values: put(state.values, name, defaultValue),
      touched: put(state.touched, name, isMarked(state.touched, name)),
      visited: put(state.visited, name, isMarked(state.visited, name)),
      errors: put(state.errors, name, undefined),
    };
  }),
  on(matches(FormUnregister), ({ payload: { name } }) => (state) => ({
    ...state,
    registeredFields: drop(state.registeredFields, name),
    errors: drop(state.errors, name),
  })),
  on(matches(FormFocus), (action) => (state) => ({
    ...mark('visited', true)(action)(state),
    focusedInput: action.payload.name,
  })),
  on(
    matches(FormBlur),
    ({ payload: { name } }) =>
      (state) =>
        state.focusedInput === name ? { ...state, focusedInput: undefined } : state,
  ),
  on(matches(FormTouch), mark('touched', true)),
  on(matches(FormUntouch), mark('touched', false)),
  on(matches(FormVisited), mark('visited', true)),
  on(matches(FormUnvisited), mark('visited', false)),
  on(matches(FormSetValue), (action) => (state) => ({
    ...mark('touched', true)(action)(state),
    values: put(state.values, action.payload.name, action.payload.value),
  })),
  on(matches(FormReset), ({ payload: { name } }) => (state) => ({
    ...state,
    values: put(state.values, name, getDefault(state, name)),
    touched: put(state.touched, name, false),
    visited: put(state.visited, name, false),
  })),
  on(matches(FormValidate), ({ payload }) => (state) => ({ ...state, ...payload })),
  on(matches(FormSubmit), () => (state) => ({
    ...state,
    isSubmitting: true,
    result: undefined,
    error: undefined,
  })),
  on(matches(FormSubmitted), ({ payload: { result } }) => (state) => ({
    ...state,
    isSubmitting: false,
    result,
    error: undefined,
  })),
  on(matches(FormError), ({ payload: { error } }) => (state) => ({
    ...state,
    isSubmitting: false,
    result: undefined,
    error,
  })),
);
