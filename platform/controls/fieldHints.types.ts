import type { TextInputProps } from 'react-native';

/** Facts about a text field that the toolkit does not pass on to the device. */
export type FieldFacts = {
  contentType?: TextInputProps['textContentType'];
  error?: string;
  /** The word "required" in the shopper's language; missing for an optional field. */
  required?: string;
};
