import type { TextInputProps } from 'react-native';

/** A control that the focus of the keyboard and of a screen reader can be led to. */
export type Focusable = { focus(): void };

/** Facts about a field that the toolkit does not pass on to the device. */
export type FieldDetails = {
  contentType?: TextInputProps['textContentType'];
  error?: string;
  /** The id of the view that shows the error. */
  errorId?: string;
  name?: string;
  /** The word "required" in the shopper's language; missing for an optional field. */
  required?: string;
  /** The text in the field. */
  value?: string;
};
