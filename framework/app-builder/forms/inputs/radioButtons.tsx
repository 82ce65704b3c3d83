import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { emptyArray } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { useFieldValue, useForm } from '../form';

/** Selects an option of the radio group around a radio button. */
const RadioGroupContext = createContext<((value: string) => void) | undefined>(undefined);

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

type GroupProps = CommonProps & { name?: string; defaultValue?: string; values?: readonly unknown[] };

const TAGS = ['RadioGroup'];

const alwaysValid = () => undefined;

/** Provides options, and stores the selected one in the form. The radio buttons inside render the options. */
function BaseRadioGroup({
  children,
  defaultValue = '',
  name = '',
  values = emptyArray,
  ...view
}: GroupProps) {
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
        <ExpressionDataProvider tags={TAGS} value={{ groupName: name, options }}>
          {children}
        </ExpressionDataProvider>
      </RadioGroupContext>
    </AnchorView>
  );
}

type ButtonProps = Omit<CommonProps, 'style'> & {
  /** The style of the button, with the colors of its ring. The ring has the same corners as the button. */
  style?: ViewStyle & { buttonColor?: ColorValue; selectedButtonColor?: ColorValue };
  value?: string;
  selected?: boolean;
};

/** An option of a radio group. Only its `selected` prop marks it as selected, regardless of the form's value. */
function BaseRadioButton({
  children,
  dataSet,
  nativeID,
  selected = false,
  style,
  value,
  ...area
}: ButtonProps) {
  const select = useContext(RadioGroupContext);
  const press = () => {
    if (value) select?.(value);
  };
  const { buttonColor, selectedButtonColor, ...box } = StyleSheet.flatten(style) ?? {};
  const { borderRadius } = box;
  return (
    <Pressable accessibilityRole="radio" aria-checked={selected} {...area} onPress={press}>
      <AnchorView {...{ dataSet }} nativeID={nativeID} style={box}>
        {children}
        <Pressable
          accessible={false}
          onPress={press}
          style={[
            styles.ring,
            buttonColor !== undefined && { borderColor: buttonColor },
            borderRadius !== undefined && { borderRadius },
          ]}
        >
          {selected && (
            <View
              style={[
                styles.dot,
                selectedButtonColor !== undefined && { backgroundColor: selectedButtonColor },
              ]}
            />
          )}
        </Pressable>
      </AnchorView>
    </Pressable>
  );
}

export const RadioGroupComponent = bindComponent(BaseRadioGroup, {
  values: { listOf: isOption },
  name: 'text',
  defaultValue: 'text',
});
export const RadioButtonComponent = bindComponent(BaseRadioButton, { selected: 'boolean', value: 'text' });

const styles = StyleSheet.create({
  dot: { backgroundColor: '#000', borderRadius: 50, height: 13, width: 13 },
  ring: {
    alignItems: 'center',
    backgroundColor: '#fff',
    borderColor: '#333132',
    borderRadius: 50,
    borderWidth: 1,
    height: 30,
    justifyContent: 'center',
    width: 30,
  },
});
