import { Picker } from '@react-native-picker/picker';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChoicePickerProps } from './choicePicker.types';
import { isView } from './isView';
import { takeFocus } from './takeFocus';

export function ChoicePicker({
  choices,
  error,
  label,
  onChoose,
  onClose,
  onOpen,
  ref,
  required,
  selectedValue,
}: ChoicePickerProps) {
  const frame = useRef<View>(null);
  useImperativeHandle(ref, () => ({
    // The package's own `focus` would open the list.
    focus() {
      const picker = frame.current?.firstElementChild;
      if (isView(picker)) takeFocus(picker);
    },
  }));
  const selectedLabel = choices.find(({ value }) => value === selectedValue)?.label;
  return (
    <View ref={frame} style={StyleSheet.absoluteFill}>
      <Picker
        // TalkBack reads the label instead of the selected option, so the label contains both.
        accessibilityLabel={[label, selectedLabel, required, error].filter(Boolean).join(', ')}
        mode="dialog"
        // By default, long names are cut off.
        numberOfLines={4}
        onBlur={onClose}
        onFocus={onOpen}
        onValueChange={(value) => onChoose(value)}
        prompt={label}
        selectedValue={selectedValue}
        style={styles.invisible}
      >
        {choices.map((choice) => (
          <Picker.Item color="#000000" key={choice.value} label={choice.label} value={choice.value} />
        ))}
      </Picker>
    </View>
  );
}

const styles = StyleSheet.create({
  // Almost transparent, since TalkBack skips fully transparent views.
  invisible: { height: '100%', opacity: 0.01, width: '100%' },
});
