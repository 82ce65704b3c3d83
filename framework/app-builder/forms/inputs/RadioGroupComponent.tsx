import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { useEffect, useEffectEvent } from 'react';
import { useFieldValue, useForm } from '../form';
import { RadioGroupContext } from './radioGroup';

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
  const form = useForm();
  const { register, unregister } = form ?? {};
  // A new default value alone must not undo the shopper's selection.
  const registerField = useEffectEvent(() =>
    register?.({ name, defaultValue, paths: emptyArray, validate: alwaysValid }),
  );
  useEffect(() => {
    if (!name) return;
    registerField();
    return () => unregister?.(name);
  }, [name, unregister]);

  const select = (value: string) => {
    if (name) form?.setValue(name, value);
  };
  const current = useFieldValue(name);
  const options = values.map(toOption).map((option) => ({
    ...option,
    selected: name !== '' && option.value === current,
  }));
  return (
    <AnchorView accessibilityRole="radiogroup" {...view}>
      <RadioGroupContext value={select}>
        <SelectiveContextProvider tags={TAGS} value={{ groupName: name, options }}>
          {children}
        </SelectiveContextProvider>
      </RadioGroupContext>
    </AnchorView>
  );
}

export const RadioGroupComponent = bindComponent(BaseRadioGroup, {
  values: { listOf: isOption },
  name: 'text',
  defaultValue: 'text',
});
