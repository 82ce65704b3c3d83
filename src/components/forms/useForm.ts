import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import type { TextInputProps } from 'react-native';
import { hasOwn } from '@/core/utilities/records';
import { createForm, type FormOptions } from './createForm';
import type { FieldElement } from './field/useFieldRef';
import { textInputProps } from './presets';

const getInputProps = (name: string): TextInputProps | undefined =>
  hasOwn(textInputProps, name) ? textInputProps[name] : undefined;

export type Form<Name extends string> = ReturnType<typeof useForm<Name>>;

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
  const [form] = useState(() => createForm(options));
  useLayoutEffect(() => form.updateOptions(options));
  const { errors, focusedInvalidField, touched, values } = useSyncExternalStore(
    form.subscribe,
    form.getState,
    form.getState,
  );

  /** The common props of text inputs and pickers. */
  const getField = (name: Name) => ({
    errorsMessage: errors.get(name),
    formFieldName: name,
    onBlur: () => form.touch(name),
    ref: (element: FieldElement | null) => form.setElement(name, element),
    setFormField: form.setValue,
    touched: touched.has(name),
  });

  return {
    errors,
    /** The field names, in the usual order for the language. */
    names: form.names,
    onInvalid: form.onInvalid,
    setValue: form.setValue,
    submit: form.submit,
    touch: form.touch,
    values,

    /** Returns props for `FormTextInput`, with the keyboard and the autofill for fields of this name. */
    text: (name: Name) => ({
      ...getInputProps(name),
      ...getField(name),
      disabledValidateOnTouch: options.validatesOnSubmit || name === focusedInvalidField,
      onSubmitEditing: () => form.submitField(name),
      returnKeyType: form.names.at(-1) === name ? ('done' as const) : ('next' as const),
      submitBehavior: 'submit' as const,
      value: values[name],
    }),

    /** Returns props for `FormPicker` and `FormDatePicker`. */
    picker: (name: Name) => ({ ...getField(name), selectedValue: values[name] }),
  };
}
