/** The system's calendar. It gives the chosen day at the time of day with which it was opened. */
export const calendar = {
  /** The days between which it was opened. */
  shown: { latest: 0, value: 0 },
  answer: (_day?: [year: number, month: number, day: number]): void => {
    throw new Error('The calendar is closed');
  },
};

type Options = { value: number; maximumDate: number };

export const RNCDatePicker = {
  dismiss: async () => true,
  open: ({ maximumDate, value }: Options) =>
    new Promise((resolve) => {
      calendar.shown = { latest: maximumDate, value };
      calendar.answer = (day) => {
        const chosen = new Date(value);
        if (day) chosen.setFullYear(day[0], day[1] - 1, day[2]);
        resolve(
          day ? { action: 'dateSetAction', timestamp: chosen.getTime() } : { action: 'dismissedAction' },
        );
      };
    }),
};
