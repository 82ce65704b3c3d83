import type { RefCallback } from 'react';
import type { FieldDetails, Focusable } from './fieldHints.types';

export type Choice = { label: string; value: string };

/** An invisible native select list on top of a field. A tap on the field opens it. */
export type ChoicePickerProps = Pick<FieldDetails, 'error' | 'errorId' | 'required'> & {
  choices: readonly Choice[];
  selectedValue?: string;
  label?: string;
  onChoose: (value: string) => void;
  /** Called when the list opens, or when the field receives keyboard focus. */
  onOpen: () => void;
  onClose: () => void;
  ref?: RefCallback<Focusable>;
};
