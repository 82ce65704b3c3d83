import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { PartView } from '@framework/app-builder/components/PartView';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { matches } from '@framework/app-builder/store/actions';
import { NestedStoreProvider, useActionCreator, useComponentStore } from '@framework/app-builder/store/hooks';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { useEffect, useEffectEvent } from 'react';
import { FormRadioSelect, FormRegister, FormSetValue, FormUnregister } from '../formActions';
import { toOption, valuesRuntype } from './radioOptions';
import { useFieldValue } from './useFieldValue';

type Props = CommonProps & { name?: string; defaultValue?: string; values?: readonly unknown[] };

const TAGS = ['RadioGroup'];

const hasNoRules = () => undefined;

/** Offers options, and puts the chosen one into the form. The radio buttons inside draw the options. */
function BaseRadioGroup({ children, defaultValue = '', name = '', values = emptyArray, ...view }: Props) {
  const register = useActionCreator(FormRegister);
  const unregister = useActionCreator(FormUnregister);
  const setValue = useActionCreator(FormSetValue);
  const current = useFieldValue(name);

  // Another default value alone must not undo the shopper's choice.
  const registerField = useEffectEvent(() =>
    register({ name, defaultValue, subscriptionRoots: emptyArray, validate: hasNoRules }),
  );
  useEffect(() => {
    if (!name) return;
    registerField();
    return () => unregister(name);
  }, [name, unregister]);

  const store = useComponentStore({ createInitialState: () => ({}) });
  const select = useEffectEvent((value: string) => {
    if (name) setValue(name, value);
  });
  useEffect(() => {
    const selections = store.registerHandler((action) => {
      if (matches(FormRadioSelect)(action)) select(action.payload.value);
    });
    return () => selections.unsubscribe();
  }, [store]);

  const options = values.map(toOption).map((option) => ({
    ...option,
    selected: name !== '' && option.value === current,
  }));
  return (
    <PartView accessibilityRole="radiogroup" {...view}>
      <NestedStoreProvider store={store}>
        <SelectiveContextProvider tags={TAGS} value={{ groupName: name, options }}>
          {children}
        </SelectiveContextProvider>
      </NestedStoreProvider>
    </PartView>
  );
}

export const RadioGroupComponent = bindComponent(BaseRadioGroup, {
  array: { values: valuesRuntype },
  text: ['name', 'defaultValue'],
});
