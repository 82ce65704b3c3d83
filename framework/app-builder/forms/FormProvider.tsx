import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useStoreState } from '../store/hooks';
import type { FormState } from './formState';
import { FORM_TAG } from './outerRoots';
import { useFormStore } from './useFormStore';

const TAGS = [FORM_TAG];

const identity = (state: FormState) => state;

/** Removes the rules of each field, which expressions don't need. */
const describeFields = (fields: FormState['registeredFields']) =>
  Object.fromEntries(
    Object.entries(fields).map(([key, { defaultValue, name }]) => [key, { defaultValue, name }]),
  );

/** Creates the store of a form, and provides the form's state to the components inside. */
export function FormProvider({ children }: PropsWithChildren) {
  const store = useFormStore();
  const { registeredFields: fields, ...state } = useStoreState(store, identity);
  const registeredFields = describeFields(fields);
  return (
    <NestedStoreProvider store={store} tag="Form.">
      <SelectiveContextProvider tags={TAGS} value={{ ...state, registeredFields }}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}
