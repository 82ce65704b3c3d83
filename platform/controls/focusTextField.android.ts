import { Keyboard, type TextInput } from 'react-native';

/** Focuses a text field and opens the keyboard. */
export function focusTextField(field: Pick<TextInput, 'blur' | 'focus'>): void {
  // After "back" has closed the keyboard, the field still has the focus, and focusing it again does nothing.
  if (!Keyboard.isVisible()) field.blur();
  field.focus();
}
