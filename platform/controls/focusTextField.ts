import type { TextInput } from 'react-native';

/** Focuses a text field, which opens the keyboard. */
export const focusTextField = (field: Pick<TextInput, 'focus'>): void => field.focus();
