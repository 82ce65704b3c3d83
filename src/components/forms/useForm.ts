import { focusTextField } from '@platform/controls/focusTextField';
import { useRef, useState } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { prioritySort } from '@/core/utilities/lists';
import { hasOwn, omitKeys } from '@/core/utilities/records';
import { i18n } from '@/i18n/i18n';
import type { FieldElement } from './fieldParts';
import { textInputProps } from './presets';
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

/** Returns the field names in the order of the shopper's language. Unknown names stay in order, at the end. */
function getNames<Name extends string>(values: Record<Name, string>): readonly Name[] {
  const names: Name[] = [];
  for (const name in values) names.push(name);
  return i18n.currentLocale().startsWith('ja')
    ? names.sort(prioritySort<string>(japaneseOrder, () => 0))
    : names;
}

/**
 * Awaits a request with the form's values, and returns whether the service accepted them. Shows field errors at their
 * fields, and throws any other error.
 */
export type TrySubmit = (request: Promise<unknown>) => Promise<boolean>;

type FormOptions<Name extends string> = {
  /** A value for each field, in the order of the screen. In Japanese, `getNames` changes the order. */
  initialValues: Record<Name, string>;
  schema?: Schema<NoInfer<Name>>;
  /** Called with values that pass the schema. Pass them to `useAction`, which ignores a second press. */
  onSubmit: (values: Record<Name, string>, trySubmit: TrySubmit) => void;
  /** Shows no errors before the first submission. */
  validatesOnSubmit?: boolean;
  /** Updates the fields when the initial values change, except those that the shopper has edited. */
  followsInitialValues?: boolean;
};

export type Form<Name extends string> = ReturnType<typeof useForm<Name>>;

const getInputProps = (name: string): TextInputProps | undefined =>
  hasOwn(textInputProps, name) ? textInputProps[name] : undefined;

const isTextInput = (element?: FieldElement): element is TextInput => !!element && 'isFocused' in element;

/**
 * Manages a form's values and validates them. Spread the form's props into each field; an unknown field name does not
 * compile.
 *
 *     const save = useAction('save-email', async ({ email }: Record<'email', string>, trySubmit: TrySubmit) => {
 *       if (await trySubmit(saveEmail(email))) pop();
 *     });
 *     const schema = { email: emailChecks() };
 *     const form = useForm({ initialValues: { email: '' }, schema, onSubmit: save.handleOnPress });
 *     <FormTextInput {...form.text('email')} title="Email" />
 *     <CTAButton handleOnPress={form.submit} loading={save.loading} text="Done" />
 */
export function useForm<Name extends string>(options: FormOptions<Name>) {
  const { followsInitialValues, initialValues, onSubmit, schema = {}, validatesOnSubmit = false } = options;
  const [names] = useState(() => getNames(initialValues));
  const [record, setRecord] = useState(initialValues);
  /** What the shopper has entered. All other fields show the record. */
  const [entered, setEntered] = useState<ReadonlyMap<Name, string>>(new Map());
  const [touched, setTouched] = useState<ReadonlySet<Name>>(new Set());
  const [wasSubmitted, setSubmitted] = useState(false);
  /** The service's errors by field. Each stays until its field changes or the form is submitted again. */
  const [refusals, setRefusals] = useState<Readonly<Record<string, string>>>({});
  /** The invalid field that has been focused. Its message is visible until the shopper changes the field. */
  const [focusedInvalidField, setFocusedInvalidField] = useState<Name>();
  const elements = useRef(new Map<Name, FieldElement>());
  const scrollToField = useRef<(field: FieldElement) => void>(null);

  if (followsInitialValues && names.some((name) => initialValues[name] !== record[name])) {
    setRecord(initialValues);
    // A field follows the record until the shopper edits it, and again once the record has the entered value. After a
    // submission, the previous value also counts as an edit, since the record may get the submitted one first.
    const isEdited = ([name, value]: [Name, string]): boolean =>
      value !== initialValues[name] && (wasSubmitted || value !== record[name]);
    setEntered(new Map([...entered].filter(isEdited)));
  }
  const values = { ...record, ...Object.fromEntries(entered) };
  const errors = wasSubmitted || !validatesOnSubmit ? getErrors(schema, values) : undefined;

  const setValue = (name: Name, value: string): void => {
    setEntered((current) => new Map(current).set(name, value));
    setRefusals((current) => omitKeys(current, [name]));
    setFocusedInvalidField((current) => (current === name ? undefined : current));
  };

  /** Marks a field as visited, so that its error is shown. */
  const touch = (name: Name): void => setTouched((current) => new Set(current).add(name));

  const focusFirst = (invalidNames: readonly Name[]): void => {
    const name = invalidNames.find((invalidName) => elements.current.has(invalidName));
    const element = name && elements.current.get(name);
    if (!element) return;
    setFocusedInvalidField(name);
    scrollToField.current?.(element);
    if (isTextInput(element)) focusTextField(element);
    else element.focus();
  };

  const trySubmit: TrySubmit = async (request) => {
    try {
      await request;
      return true;
    } catch (error) {
      if (!(error instanceof ExplainedError)) throw error;
      const { fields, userMessage } = error;
      const refused = names.filter((name) => fields[name] && elements.current.has(name));
      setRefusals(fields);
      focusFirst(refused);
      if (!refused.some((name) => fields[name] === userMessage)) throw error;
      return false;
    }
  };

  const submit = (): void => {
    setSubmitted(true);
    setTouched(new Set(names));
    setRefusals({});
    const invalid = getErrors(schema, values);
    if (invalid.size > 0) focusFirst(names.filter((name) => invalid.has(name)));
    else onSubmit(normalizeValues(schema, values), trySubmit);
  };

  /** Focuses the next text input, or submits the form after the last one. */
  const submitField = (name: Name): void => {
    const nextNames = names.slice(names.indexOf(name) + 1);
    const element = elements.current.get(name);
    const next = nextNames.map((nextName) => elements.current.get(nextName)).find(isTextInput);
    if (next) next.focus();
    else if (isTextInput(element)) element.blur();
    if (nextNames.length === 0) submit();
  };

  /** The common props of text inputs and pickers. */
  const getField = (name: Name) => ({
    formFieldName: name,
    onBlur: () => touch(name),
    ref: (element: FieldElement | null) => {
      if (element) elements.current.set(name, element);
      else elements.current.delete(name);
    },
    setFormField: setValue,
  });
  const getError = (name: Name) => refusals[name] ?? errors?.get(name);

  return {
    /** The field names, in the usual order for the language. */
    names,
    /** Set by `FormScrollView`, to show the first invalid field. */
    scrollToField,
    setValue,
    submit,
    touch,
    values,

    /** Returns props for `FormTextInput`, with the keyboard and the autofill for fields of this name. */
    text: (name: Name) => ({
      ...getInputProps(name),
      ...getField(name),
      disabledValidateOnTouch: validatesOnSubmit || name === focusedInvalidField,
      errorsMessage: touched.has(name) || entered.has(name) ? getError(name) : undefined,
      onSubmitEditing: () => submitField(name),
      returnKeyType: names.at(-1) === name ? ('done' as const) : ('next' as const),
      submitBehavior: 'submit' as const,
      touched: touched.has(name),
      value: values[name],
    }),

    /** Returns props for `FormPicker` and `FormDatePicker`. */
    picker: (name: Name) => ({
      ...getField(name),
      errorsMessage: touched.has(name) ? getError(name) : undefined,
      selectedValue: values[name],
    }),
  };
}
