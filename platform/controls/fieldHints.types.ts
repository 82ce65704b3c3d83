import type { TextInputProps } from 'react-native';

/** A control that can receive keyboard and screen reader focus. */
export type Focusable = { focus(): void };

/** Details of a field that React Native does not pass on to the device. */
export type FieldDetails = {
  contentType?: TextInputProps['textContentType'];
  error?: string;
  /** The id of the view that shows the error. */
  errorId?: string;
  name?: string;
  /** The word "required" in the shopper's language; undefined for an optional field. */
  required?: string;
  value?: string;
};
