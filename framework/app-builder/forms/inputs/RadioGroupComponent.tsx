import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { matches } from '@framework/app-builder/store/actions';
import { NestedStoreProvider, useActionCreator, useComponentStore } from '@framework/app-builder/store/hooks';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { useEffect, useEffectEvent } from 'react';
import { FormRadioSelect, FormRegister, FormSetValue, FormUnregister } from '../formActions';
import { useFieldValue } from './useFieldValue';

/** Some shops have numeric ids. */
const isTextOrNumber = (value: unknown): boolean => readText(value) !== undefined;

/** Returns whether data is an option of a radio group: a record with an id or value, and a title or label. */
const isOption = (option: unknown): boolean =>
  isObject(option) &&
  [option.id, option.value].some(isTextOrNumber) &&
  [option.title, option.label].some(isTextOrNumber);

/** Reads an option of a radio group. Options in the page itself may also be plain strings. */
function toOption(element: unknown) {
  const { id, label, title, value } = isObject(element) ? element : { value: element };
  // The form contains only strings.
  return { value: readText(id ?? value) ?? '', label: label ?? title ?? element };
}

type Props = CommonProps & { name?: string; defaultValue?: string; values?: readonly unknown[] };

const TAGS = ['RadioGroup'];

const alwaysValid = () => undefined;

/** Provides options, and stores the selected one in the form. The radio buttons inside render the options. */
function BaseRadioGroup({ children, defaultValue = '', name = '', values = emptyArray, ...view }: Props) {
  const register = useActionCreator(FormRegister);
  const unregister = useActionCreator(FormUnregister);
  const setValue = useActionCreator(FormSetValue);
  const current = useFieldValue(name);

  // A new default value alone must not undo the shopper's selection.
  const registerField = useEffectEvent(() =>
    register({ name, defaultValue, subscriptionRoots: emptyArray, validate: alwaysValid }),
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
    <AnchorView accessibilityRole="radiogroup" {...view}>
      <NestedStoreProvider store={store} tag={FormRadioSelect.actionKey}>
        <SelectiveContextProvider tags={TAGS} value={{ groupName: name, options }}>
          {children}
        </SelectiveContextProvider>
      </NestedStoreProvider>
    </AnchorView>
  );
}

export const RadioGroupComponent = bindComponent(BaseRadioGroup, {
  values: { listOf: isOption },
  name: 'text',
  defaultValue: 'text',
});
