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

const setKey = <T>(record: ByField<T>, name: string, value: T): ByField<T> => ({ ...record, [name]: value });

function removeKey<T>(record: ByField<T>, name: string): ByField<T> {
  const { [name]: _, ...rest } = record;
  return rest;
}

/**
 * Returns whether a field is marked as touched or visited. Only own properties count, since a field may have the name
 * of an inherited one.
 */
const isFlagSet = (flags: ByField<boolean>, name: string) =>
  Object.hasOwn(flags, name) && flags[name] === true;

const setFlag =
  (flag: 'touched' | 'visited', isSet: boolean) =>
  ({ payload: { name } }: FieldAction): Updater<FormState> =>
  (state) => ({ ...state, [flag]: setKey(state[flag], name, isSet) });

const getDefault = ({ registeredFields }: FormState, name: string): unknown =>
  Object.hasOwn(registeredFields, name) ? registeredFields[name]?.defaultValue : undefined;

export const reduceForm = combineActionReducers<FormState>(
  on(matches(FormRegister), ({ payload: { options } }) => (state) => {
    const { defaultValue, name } = options;
    return {
      ...state,
      registeredFields: setKey(state.registeredFields, name, options),
      values: setKey(state.values, name, defaultValue),
      touched: setKey(state.touched, name, isFlagSet(state.touched, name)),
      visited: setKey(state.visited, name, isFlagSet(state.visited, name)),
      errors: setKey(state.errors, name, undefined),
    };
  }),
  on(matches(FormUnregister), ({ payload: { name } }) => (state) => ({
    ...state,
    registeredFields: removeKey(state.registeredFields, name),
    errors: removeKey(state.errors, name),
  })),
  on(matches(FormFocus), (action) => (state) => ({
    ...setFlag('visited', true)(action)(state),
    focusedInput: action.payload.name,
  })),
  on(
    matches(FormBlur),
    ({ payload: { name } }) =>
      (state) =>
        state.focusedInput === name ? { ...state, focusedInput: undefined } : state,
  ),
  on(matches(FormTouch), setFlag('touched', true)),
  on(matches(FormUntouch), setFlag('touched', false)),
  on(matches(FormVisited), setFlag('visited', true)),
  on(matches(FormUnvisited), setFlag('visited', false)),
  on(matches(FormSetValue), (action) => (state) => ({
    ...setFlag('touched', true)(action)(state),
    values: setKey(state.values, action.payload.name, action.payload.value),
  })),
  on(matches(FormReset), ({ payload: { name } }) => (state) => ({
    ...state,
    values: setKey(state.values, name, getDefault(state, name)),
    touched: setKey(state.touched, name, false),
    visited: setKey(state.visited, name, false),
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
