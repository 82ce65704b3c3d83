import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Pressable } from '@platform/controls/pressable';
import { useContext } from 'react';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { colorPalatte } from './colorPalatte';
import { RadioGroupContext } from './radioGroup';

type Props = Omit<CommonProps, 'style'> & {
  /** The style of the button, with the colors of its ring. The ring has the same corners as the button. */
  style?: ViewStyle & { buttonColor?: ColorValue; selectedButtonColor?: ColorValue };
  value?: string;
  selected?: boolean;
};

/** An option of a radio group. Only its `selected` prop marks it as selected, regardless of the form's value. */
function BaseRadioButton({ children, dataSet, nativeID, selected = false, style, value, ...area }: Props) {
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

export const RadioButtonComponent = bindComponent(BaseRadioButton, { selected: 'boolean', value: 'text' });

const styles = StyleSheet.create({
  dot: { backgroundColor: colorPalatte.black, borderRadius: 50, height: 13, width: 13 },
  ring: {
    alignItems: 'center',
    backgroundColor: colorPalatte.white,
    borderColor: colorPalatte.borderColorPrimary,
    borderRadius: 50,
    borderWidth: 1,
    height: 30,
    justifyContent: 'center',
    width: 30,
  },
});
