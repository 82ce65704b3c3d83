import type { TextInputProps } from 'react-native';

/** What a text field tells the device beyond what the toolkit passes on. */
export type FieldFacts = {
  contentType?: TextInputProps['textContentType'];
  error?: string;
  /** The word for it in the shopper's language; nothing for a field that may stay empty. */
  required?: string;
};
