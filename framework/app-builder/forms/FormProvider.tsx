import { type PropsWithChildren, useState } from 'react';
import { SelectiveContextProvider, useSelectiveContext } from '../dql/binding/context';
import { createForm, FORM_TAGS, FormContext, FormValuesContext, initialFormState } from './form';
import { getOuterPaths, validateForm } from './validateForm';

/** Contains the state of a form, and provides it to the components and expressions inside. */
export function FormProvider({ children }: PropsWithChildren) {
  const [state, update] = useState(initialFormState);
  const [form] = useState(() => createForm(update));
  const outer = useSelectiveContext(getOuterPaths(state.registeredFields));
  const { errors, isValid } = validateForm(state, outer);
  // Expressions don't need the rules of the fields.
  const fields = Object.entries(state.registeredFields).map(([key, { defaultValue, name }]) => [
    key,
    { defaultValue, name },
  ]);
  const published = { ...state, errors, isValid, registeredFields: Object.fromEntries(fields) };
  return (
    <FormContext value={form}>
      <FormValuesContext value={state.values}>
        <SelectiveContextProvider tags={FORM_TAGS} value={published}>
          {children}
        </SelectiveContextProvider>
      </FormValuesContext>
    </FormContext>
  );
}
