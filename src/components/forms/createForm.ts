import { focusTextField } from '@platform/controls/focusTextField';
import type { TextInput } from 'react-native';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { createObservableValue } from '@/core/externalState/createExternalState';
import { attempt } from '@/core/utilities/attempt';
import { prioritySort } from '@/core/utilities/lists';
import { deepEqual } from '@/core/utilities/records';
import { i18n } from '@/i18n/i18n';
import type { FieldElement } from './field/useFieldRef';
import { getErrors, normalizeValues, type Schema } from './schema';

/** The order of fields in Japanese: the family name comes first, and addresses begin with the country. */
const japaneseOrder = [
  'lastName',
  'firstName',
  'countryCode',
  'postalCode',
  'stateCode',
  'city',
  'address1',
  'address2',
];

/** Sorts field names in the order of the shopper's language. Unknown names stay in order, at the end. */
const inReadingOrder = <Name extends string>(names: readonly Name[]): readonly Name[] =>
  i18n.currentLocale().startsWith('ja')
    ? [...names].sort(prioritySort<string>(japaneseOrder, () => 0))
    : names;

type FormValues<Name extends string> = Record<Name, string>;

/**
 * Awaits a request with the form's values, and returns whether the service accepted them. Shows field errors at their
 * fields, and throws any other error.
 */
export type TrySubmit = (request: Promise<unknown>) => Promise<boolean>;

export type FormOptions<Name extends string> = {
  /** A value for each field, in the order of the screen. In Japanese, `inReadingOrder` changes the order. */
  initialValues: FormValues<Name>;
  schema?: Schema<NoInfer<Name>>;
  /** Called with values that pass the schema, and not again before its promise is done. A failure is logged. */
  onSubmit: (values: FormValues<Name>, trySubmit: TrySubmit) => unknown;
  /** Shows no errors before the first submission. */
  validatesOnSubmit?: boolean;
  /** Updates the fields when the initial values change, except those that the shopper has edited or submitted. */
  followsInitialValues?: boolean;
};

type FormState<Name extends string> = {
  values: FormValues<Name>;
  errors: ReadonlyMap<Name, string>;
  touched: ReadonlySet<Name>;
  /** The invalid field that has been focused. Its message stays until the shopper changes the field. */
  focusedInvalidField?: Name;
  isSubmitting: boolean;
};

function getNames<Name extends string>(record: Record<Name, unknown>): Name[] {
  const names: Name[] = [];
  for (const name in record) names.push(name);
  return names;
}

const isTextInput = (element?: FieldElement): element is TextInput => !!element && 'isFocused' in element;

/** Creates the state of a form and the functions that change it, without any rendering. */
export function createForm<Name extends string>(firstOptions: FormOptions<Name>) {
  let options = firstOptions;
  let isValidating = !options.validatesOnSubmit;
  const names = inReadingOrder(getNames(options.initialValues));
  const elements = new Map<Name, FieldElement>();
  const invalidListeners = new Set<(element: FieldElement) => void>();
  /** The service's errors by field. Each stays until its field changes or the form is submitted again. */
  const serverErrors = new Map<Name, string>();
  /** The fields that were submitted with changed values. */
  const submittedFields = new Set<Name>();
  const { getState, setState, subscribe } = createObservableValue<FormState<Name>>({
    values: options.initialValues,
    errors: new Map(),
    touched: new Set(),
    isSubmitting: false,
  });

  const findErrors = (values: FormValues<Name>): ReadonlyMap<Name, string> =>
    new Map([...serverErrors, ...getErrors(options.schema ?? {}, values)]);

  const change = (changed: Partial<FormState<Name>>, shouldValidate = true): void => {
    const next = { ...getState(), ...changed };
    setState(isValidating && shouldValidate ? { ...next, errors: findErrors(next.values) } : next);
  };

  const focusFirstInvalidField = (): void => {
    const { errors } = getState();
    const focusedInvalidField = names.find((name) => errors.has(name) && elements.has(name));
    const element = focusedInvalidField && elements.get(focusedInvalidField);
    if (!element) return;
    change({ focusedInvalidField });
    for (const listener of invalidListeners) listener(element);
    if (isTextInput(element)) focusTextField(element);
    else element.focus();
  };

  const applyInitialValues = (initialValues: FormValues<Name>, before: FormValues<Name>): void => {
    const { touched, values } = getState();
    const changed = names.filter((name) => initialValues[name] !== before[name]);
    const updated = changed.filter((name) => values[name] === before[name] && !submittedFields.has(name));
    // Once the record has the submitted value, the field can be updated again.
    for (const name of changed) if (values[name] === initialValues[name]) submittedFields.delete(name);
    if (updated.length === 0) return;
    const next = { ...values };
    for (const name of updated) next[name] = initialValues[name];
    change({ touched: new Set([...touched].filter((name) => !updated.includes(name))), values: next });
  };

  const trySubmit: TrySubmit = async (request) => {
    try {
      await request;
      return true;
    } catch (error) {
      if (!(error instanceof ExplainedError)) throw error;
      const { fields, userMessage } = error;
      for (const name of elements.keys()) if (fields[name]) serverErrors.set(name, fields[name]);
      change({});
      focusFirstInvalidField();
      if (![...serverErrors.values()].includes(userMessage)) throw error;
      return false;
    }
  };

  const submit = async (): Promise<void> => {
    if (getState().isSubmitting) return;
    isValidating = true;
    serverErrors.clear();
    change({ touched: new Set(names) });
    const { errors, values } = getState();
    if (errors.size > 0) {
      focusFirstInvalidField();
      return;
    }
    for (const name of names) if (values[name] !== options.initialValues[name]) submittedFields.add(name);
    change({ isSubmitting: true });
    await attempt(() => options.onSubmit(normalizeValues(options.schema ?? {}, values), trySubmit));
    change({ isSubmitting: false });
  };

  return {
    getState,
    names,
    subscribe,
    submit,

    /** Applies the options of the latest render. */
    updateOptions(latest: FormOptions<Name>): void {
      const { initialValues: before } = options;
      options = latest;
      if (latest.followsInitialValues) applyInitialValues(latest.initialValues, before);
      // Other inputs, such as a switch, may have changed the schema.
      const { errors, touched, values } = getState();
      if (!isValidating || touched.size === 0) return;
      const newErrors = findErrors(values);
      if (!deepEqual(Object.fromEntries(newErrors), Object.fromEntries(errors))) change({});
    },

    setValue(name: Name, value: string, shouldValidate?: boolean): void {
      serverErrors.delete(name);
      const { focusedInvalidField, values } = getState();
      change(
        {
          focusedInvalidField: focusedInvalidField === name ? undefined : focusedInvalidField,
          values: { ...values, [name]: value },
        },
        shouldValidate,
      );
    },

    /** Marks fields as visited, so that their errors are shown. */
    touch(...names: Name[]): void {
      change({ touched: new Set([...getState().touched, ...names]) });
    },

    /** Sets a field's element, for focus and scrolling. */
    setElement(name: Name, element: FieldElement | null): void {
      if (element) elements.set(name, element);
      else elements.delete(name);
    },

    /** Focuses the next text input, or submits the form after the last one. */
    submitField(name: Name): void {
      const element = elements.get(name);
      const next = names
        .slice(names.indexOf(name) + 1)
        .map((nextName) => elements.get(nextName))
        .find(isTextInput);
      if (next) next.focus();
      else if (isTextInput(element)) element.blur();
      if (names.at(-1) === name) submit();
    },

    /** Calls the listener with the first invalid field when the form can't be sent. */
    onInvalid(listener: (element: FieldElement) => void): () => void {
      invalidListeners.add(listener);
      return () => void invalidListeners.delete(listener);
    },
  };
}
