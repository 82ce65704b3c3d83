import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { CommonProps } from '../components/commonProps';
import { bindComponent } from '../dql/binding/bindComponent';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useStoreState } from '../store/hooks';
import type { FormState } from './formState';
import { FORM_TAG } from './outerRoots';
import { useFormStore } from './useFormStore';

const TAGS = [FORM_TAG];

const getAll = (state: FormState) => state;

/** Pages have no use for a field's rules. */
const describeFields = (fields: FormState['registeredFields']) =>
  Object.fromEntries(
    Object.entries(fields).map(([key, { defaultValue, name }]) => [key, { defaultValue, name }]),
  );

export function FormProvider({ children }: PropsWithChildren) {
  const store = useFormStore();
  const { registeredFields: fields, ...state } = useStoreState(store, getAll);
  const registeredFields = describeFields(fields);
  return (
    <NestedStoreProvider store={store}>
      <SelectiveContextProvider tags={TAGS} value={{ ...state, registeredFields }}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}

const BaseFormZone = ({ children, nativeID: _, ...view }: CommonProps) => (
  <View {...view}>
    <FormProvider>{children}</FormProvider>
  </View>
);

/** What is typed and chosen in it belongs together, and is sent together. */
export const FormZone = bindComponent(BaseFormZone, {});
