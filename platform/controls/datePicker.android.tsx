import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import type { DatePickerProps } from './datePicker.types';
import { Pressable } from './pressable';
import { takeFocus } from './takeFocus';

export function DatePicker({
  clearLabel,
  date,
  error,
  label,
  onEvent,
  onOpen,
  ref,
  startsAt,
}: DatePickerProps) {
  const button = useRef<View>(null);
  useImperativeHandle(ref, () => ({ focus: () => takeFocus(button.current) }));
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
      onValueChange: (_event, selected) => onEvent({ date: selected, type: 'set' }),
      // Starts with the year, since a birthday is decades back, and few shoppers know that they can press the year.
      startOnYearSelection: !date,
      value: date ?? startsAt,
    });
  };
  return (
    <Pressable
      accessibilityHint={error}
      accessibilityLabel={label}
      accessibilityRole="button"
      // Without a text, TalkBack would still read a date that was cleared.
      accessibilityValue={{ text: date?.toLocaleDateString() ?? '' }}
      onPress={open}
      ref={button}
      style={StyleSheet.absoluteFill}
    />
  );
}
