export type DatePickerEvent = { type: 'set'; date: Date } | { type: 'cleared' } | { type: 'dismissed' };

/** The system's own calendar, up to today. It lies unseen over the field that it fills, and opens at a tap. */
export type DatePickerProps = {
  /** The day that is chosen, at midnight. */
  date?: Date;
  /** Where the calendar opens when none is. */
  startsAt: Date;
  /** What the day is for. */
  label: string;
  /** Of the button that takes the chosen day away, where the system has none of its own. */
  clearLabel: string;
  onEvent: (event: DatePickerEvent) => void;
  onOpen: () => void;
};
