type Day = [year: number, month: number, day: number];

/** The system's calendar. It gives the chosen day at the time of day with which it was opened. */
export const calendar = {
  /** The days between which it was opened. */
  shown: { latest: 0, value: 0 },
  answer: (_day?: Day | 'clear'): void => {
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
        if (!day) return resolve({ action: 'dismissedAction' });
        if (day === 'clear') return resolve({ action: 'neutralButtonAction' });
        const chosen = new Date(value);
        chosen.setFullYear(day[0], day[1] - 1, day[2]);
        resolve({ action: 'dateSetAction', timestamp: chosen.getTime() });
      };
    }),
};
