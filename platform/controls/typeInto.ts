import type { TextInput } from 'react-native';

/** Focuses a text field, which opens the keyboard. */
export const typeInto = (field: Pick<TextInput, 'focus'>): void => field.focus();
