import { Keyboard, type TextInput } from 'react-native';

/** Leads the shopper to a text field, with the keyboard. */
export function typeInto(field: Pick<TextInput, 'blur' | 'focus'>): void {
  // After "back" has put the keyboard away, the field still has the focus, and asking for it again does nothing.
  if (!Keyboard.isVisible()) field.blur();
  field.focus();
}
