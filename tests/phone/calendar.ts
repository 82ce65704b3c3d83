type Day = [year: number, month: number, day: number];

/** A fake of the system's calendar. It returns the selected day with the time of day at which it was opened. */
export const calendar = {
  /** The dates with which the calendar was opened, and whether it starts with the year. */
  shown: { asksYear: false, latest: 0, value: 0 },
  respond: (_day?: Day | 'clear'): void => {
    throw new Error('The calendar is closed');
  },
};

type Options = { value: number; maximumDate: number; startOnYearSelection: boolean };

export const RNCDatePicker = {
  dismiss: async () => true,
  open: ({ maximumDate, startOnYearSelection, value }: Options) =>
    new Promise((resolve) => {
      calendar.shown = { asksYear: startOnYearSelection, latest: maximumDate, value };
      calendar.respond = (day) => {
        if (!day) return resolve({ action: 'dismissedAction' });
        if (day === 'clear') return resolve({ action: 'neutralButtonAction' });
        const selected = new Date(value);
        selected.setFullYear(day[0], day[1] - 1, day[2]);
        resolve({ action: 'dateSetAction', timestamp: selected.getTime() });
      };
    }),
};
