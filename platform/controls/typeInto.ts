import type { TextInput } from 'react-native';

/** Leads the shopper to a text field, with the keyboard. */
export const typeInto = (field: Pick<TextInput, 'focus'>): void => field.focus();
