import { createContext, useContext } from 'react';
import type { ResolverContext } from '../dql/resolve/readData';
import type { ScopeWithPath } from '../dql/tokens';

/** A field of a form, as its input registers it. */
export type Field = {
  readonly name: string;
  /** The value of the field initially and after a reset. */
  readonly defaultValue: unknown;
  /** The paths of all values that the field's validation rules read. */
  readonly paths: readonly ScopeWithPath[];
  /** Returns the validation error, if there is one. */
  validate(context: ResolverContext): string | undefined;
};

type ByField<T> = Readonly<Record<string, T>>;

/** What the shopper has entered in a form, and what became of it. */
export type FormState = {
  readonly values: ByField<unknown>;
  /** Whether the shopper has changed the field. */
  readonly touched: ByField<boolean>;
  /** Whether the field has had the focus. */
  readonly visited: ByField<boolean>;
  readonly focusedInput: string | undefined;
  readonly isSubmitting: boolean;
  /** The fields that are currently on the page. The value of a field is kept when the field is removed. */
  readonly registeredFields: ByField<Field>;
  /** The outcome of the last submission: either a result or an error. */
  readonly result: unknown;
  readonly error: unknown;
};

/** All keys are set, because an expression fails on a missing key. */
export const initialFormState: FormState = {
  values: {},
  touched: {},
  visited: {},
  focusedInput: undefined,
  isSubmitting: false,
  registeredFields: {},
  result: undefined,
  error: undefined,
};

/** Reads a field's entry. Only own properties count, since a field may have the name of an inherited one. */
const getOwn = <T>(record: ByField<T>, name: string): T | undefined =>
  Object.hasOwn(record, name) ? record[name] : undefined;

/** Creates the functions with which the components inside a form change its state. */
export function createForm(update: (change: (state: FormState) => FormState) => void) {
  /** Called with each submission. */
  const submitHandlers = new Set<() => void>();
  const setFlag = (flag: 'touched' | 'visited', name: string, isSet: boolean) =>
    update((state) => ({ ...state, [flag]: { ...state[flag], [name]: isSet } }));

  return {
    register(field: Field) {
      const { defaultValue, name } = field;
      update(({ registeredFields, touched, values, visited, ...state }) => ({
        ...state,
        registeredFields: { ...registeredFields, [name]: field },
        touched: { ...touched, [name]: getOwn(touched, name) ?? false },
        values: { ...values, [name]: defaultValue },
        visited: { ...visited, [name]: getOwn(visited, name) ?? false },
      }));
    },
    unregister(name: string) {
      update(({ registeredFields: { [name]: _, ...registeredFields }, ...state }) => ({
        ...state,
        registeredFields,
      }));
    },
    setValue(name: string, value: unknown) {
      setFlag('touched', name, true);
      update((state) => ({ ...state, values: { ...state.values, [name]: value } }));
    },
    reset(name: string) {
      setFlag('touched', name, false);
      setFlag('visited', name, false);
      update((state) => {
        const value = getOwn(state.registeredFields, name)?.defaultValue;
        return { ...state, values: { ...state.values, [name]: value } };
      });
    },
    setTouched: (name: string, isTouched: boolean) => setFlag('touched', name, isTouched),
    focus(name: string) {
      setFlag('visited', name, true);
      update((state) => ({ ...state, focusedInput: name }));
    },
    blur(name: string) {
      update((state) => (state.focusedInput === name ? { ...state, focusedInput: undefined } : state));
    },
    submitHandlers,
    submit() {
      update((state) => ({ ...state, isSubmitting: true, result: undefined, error: undefined }));
      for (const handleSubmission of submitHandlers) handleSubmission();
    },
    finishSubmission(outcome: { result: unknown } | { error: unknown }) {
      update((state) => ({ ...state, isSubmitting: false, result: undefined, error: undefined, ...outcome }));
    },
  };
}

export type Form = ReturnType<typeof createForm>;

export const FormContext = createContext<Form | undefined>(undefined);

/** Returns the form around a component, if there is one. */
export const useForm = () => useContext(FormContext);

/** The tags by which expressions find the form. */
export const FORM_TAGS = ['Form'];

/**
 * What the shopper has entered in the surrounding form. Fields read it here and not in an expression, whose new value
 * arrives one render later: React Native would put the previous text back into a text field.
 */
export const FormValuesContext = createContext<FormState['values']>({});

export const useFieldValue = (name: string): unknown => getOwn(useContext(FormValuesContext), name);
