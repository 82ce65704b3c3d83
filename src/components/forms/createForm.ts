import { typeInto } from '@platform/controls/typeInto';
import type { TextInput } from 'react-native';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { createStateService } from '@/core/externalState/createExternalState';
import { attempt } from '@/core/utilities/attempt';
import { deepEqual } from '@/core/utilities/records';
import type { FieldElement } from './field/useFieldRef';
import { inReadingOrder } from './readingOrder';
import { getErrors, readValues, type Schema } from './schema';

type FormValues<Name extends string> = Record<Name, string>;

/**
 * Waits for a service's response to the sent values, and returns whether it accepted them. Errors of single fields are
 * shown at the fields; any other failure is thrown.
 */
export type Accepts = (sending: Promise<unknown>) => Promise<boolean>;

export type FormOptions<Name extends string> = {
  /** A value for each field, in the order of the fields on an English screen. */
  initialValues: FormValues<Name>;
  schema?: Schema<NoInfer<Name>>;
  /** Called with values that pass the schema, and not again before its promise is done. A failure is logged. */
  onSubmit: (values: FormValues<Name>, accepts: Accepts) => unknown;
  /** Shows no errors before the form is first sent. */
  isLenient?: boolean;
  /**
   * Updates the fields when the initial values change, except fields that the shopper has changed, or has changed back
   * after they were sent: a late response would restore the old value.
   */
  followsInitialValues?: boolean;
};

type FormState<Name extends string> = {
  values: FormValues<Name>;
  errors: ReadonlyMap<Name, string>;
  touched: ReadonlySet<Name>;
  /** The invalid field that has been focused. Its message stays until the shopper changes the field. */
  faulty?: Name;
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
  let isChecking = !options.isLenient;
  const names = inReadingOrder(getNames(options.initialValues));
  const elements = new Map<Name, FieldElement>();
  const refusalListeners = new Set<(faulty: FieldElement) => void>();
  /** A service's errors by field. Each stays until its field changes or is sent again. */
  const refused = new Map<Name, string>();
  /** The fields that were sent with other values than their initial ones. */
  const sent = new Set<Name>();
  const { getState, setState, subscribe } = createStateService<FormState<Name>>({
    values: options.initialValues,
    errors: new Map(),
    touched: new Set(),
    isSubmitting: false,
  });

  const findErrors = (values: FormValues<Name>): ReadonlyMap<Name, string> =>
    new Map([...refused, ...getErrors(options.schema ?? {}, values)]);

  const change = (changed: Partial<FormState<Name>>, shouldValidate = true): void => {
    const next = { ...getState(), ...changed };
    setState(isChecking && shouldValidate ? { ...next, errors: findErrors(next.values) } : next);
  };

  const leadToFault = (): void => {
    const { errors } = getState();
    const faulty = names.find((name) => errors.has(name) && elements.has(name));
    const element = faulty && elements.get(faulty);
    if (!element) return;
    change({ faulty });
    for (const listener of refusalListeners) listener(element);
    if (isTextInput(element)) typeInto(element);
    else element.focus();
  };

  const adopt = (initialValues: FormValues<Name>, before: FormValues<Name>): void => {
    const { touched, values } = getState();
    const changed = names.filter((name) => initialValues[name] !== before[name]);
    const updated = changed.filter((name) => values[name] === before[name] && !sent.has(name));
    // When the record has the field's value, the field follows it again.
    for (const name of changed) if (values[name] === initialValues[name]) sent.delete(name);
    if (updated.length === 0) return;
    const next = { ...values };
    for (const name of updated) next[name] = initialValues[name];
    change({ touched: new Set([...touched].filter((name) => !updated.includes(name))), values: next });
  };

  const accepts: Accepts = async (sending) => {
    try {
      await sending;
      return true;
    } catch (error) {
      if (!(error instanceof ExplainedError)) throw error;
      const { fields, words } = error;
      for (const name of elements.keys()) if (fields[name]) refused.set(name, fields[name]);
      change({});
      leadToFault();
      if (![...refused.values()].includes(words)) throw error;
      return false;
    }
  };

  const submit = async (): Promise<void> => {
    if (getState().isSubmitting) return;
    isChecking = true;
    refused.clear();
    change({ touched: new Set(names) });
    const { errors, values } = getState();
    if (errors.size > 0) {
      leadToFault();
      return;
    }
    for (const name of names) if (values[name] !== options.initialValues[name]) sent.add(name);
    change({ isSubmitting: true });
    await attempt(() => options.onSubmit(readValues(options.schema ?? {}, values), accepts));
    change({ isSubmitting: false });
  };

  return {
    getState,
    names,
    subscribe,
    submit,

    /** Applies the options of the latest render. */
    follow(latest: FormOptions<Name>): void {
      const { initialValues: before } = options;
      options = latest;
      if (latest.followsInitialValues) adopt(latest.initialValues, before);
      // Other inputs, such as a switch, may have changed the schema.
      const { errors, touched, values } = getState();
      if (!isChecking || touched.size === 0) return;
      const found = findErrors(values);
      if (!deepEqual(Object.fromEntries(found), Object.fromEntries(errors))) change({});
    },

    setValue(name: Name, value: string, shouldValidate?: boolean): void {
      refused.delete(name);
      const { faulty, values } = getState();
      change(
        { faulty: faulty === name ? undefined : faulty, values: { ...values, [name]: value } },
        shouldValidate,
      );
    },

    /** Marks fields as visited, so that their errors are shown. */
    touch(...names: Name[]): void {
      change({ touched: new Set([...getState().touched, ...names]) });
    },

    /** Stores a field's element. */
    place(name: Name, element: FieldElement | null): void {
      if (element) elements.set(name, element);
      else elements.delete(name);
    },

    /** Handles the keyboard's "next" and "done". */
    leave(name: Name): void {
      const own = elements.get(name);
      const next = names
        .slice(names.indexOf(name) + 1)
        .map((following) => elements.get(following))
        .find(isTextInput);
      if (next) next.focus();
      else if (isTextInput(own)) own.blur();
      if (names.at(-1) === name) submit();
    },

    /** Calls the listener with the first invalid field when the form can't be sent. */
    onRefusal(listener: (faulty: FieldElement) => void): () => void {
      refusalListeners.add(listener);
      return () => void refusalListeners.delete(listener);
    },
  };
}
