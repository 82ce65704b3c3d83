import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { StyleSheet } from 'react-native';
import type { DatePickerProps } from './datePicker.types';
import { Pressable } from './pressable';

export function DatePicker({ clearLabel, date, label, onEvent, onOpen, startsAt }: DatePickerProps) {
  const dismiss = () => onEvent({ type: 'dismissed' });
  const open = () => {
    onOpen();
    DateTimePickerAndroid.open({
      maximumDate: new Date(),
      neutralButton: date && { label: clearLabel },
      onDismiss: dismiss,
      // Android could not show the calendar.
      onError: dismiss,
      onNeutralButtonPress: () => onEvent({ type: 'cleared' }),
      onValueChange: (_event, chosen) => onEvent({ date: chosen, type: 'set' }),
      value: date ?? startsAt,
    });
  };
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      // Without a text, the phone would go on telling a date that was cleared.
      accessibilityValue={{ text: date?.toLocaleDateString() ?? '' }}
      onPress={open}
      style={StyleSheet.absoluteFill}
    />
  );
}
