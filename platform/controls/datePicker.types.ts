import type { RefCallback } from 'react';
import type { FieldDetails, Focusable } from './fieldHints.types';

export type DatePickerEvent = { type: 'set'; date: Date } | { type: 'cleared' } | { type: 'dismissed' };

/** An invisible native date picker on top of a field, for dates up to today. A tap on the field opens it. */
export type DatePickerProps = Pick<FieldDetails, 'error' | 'errorId'> & {
  /** The selected date, at midnight. */
  date?: Date;
  /** The date at which the calendar opens if none is selected. */
  startsAt: Date;
  label: string;
  /** The label of the button that clears the date, if the system's calendar needs one. */
  clearLabel: string;
  onEvent: (event: DatePickerEvent) => void;
  onOpen: () => void;
  ref?: RefCallback<Focusable>;
};
