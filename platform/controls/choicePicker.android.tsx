import { Picker } from '@react-native-picker/picker';
import { StyleSheet } from 'react-native';
import type { ChoicePickerProps } from './choicePicker.types';

export function ChoicePicker({
  choices,
  label,
  onChoose,
  onClose,
  onOpen,
  selectedValue,
}: ChoicePickerProps) {
  return (
    <Picker
      accessibilityLabel={label}
      mode="dialog"
      onBlur={onClose}
      onFocus={onOpen}
      onValueChange={(value) => onChoose(value)}
      prompt={label}
      selectedValue={selectedValue}
      style={styles.unseen}
    >
      {choices.map((choice) => (
        <Picker.Item color="#000000" key={choice.value} label={choice.label} value={choice.value} />
      ))}
    </Picker>
  );
}

const styles = StyleSheet.create({
  // Almost transparent, since Android's screen reader skips views that are completely so.
  unseen: { height: '100%', left: 0, opacity: 0.01, position: 'absolute', top: 0, width: '100%' },
});
