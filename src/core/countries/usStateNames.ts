import { usStates } from './usStates';

/** The names of the fifty states and the federal district, by abbreviation, such as "NY". */
export const usStateNames: Record<string, string> = Object.fromEntries(
  usStates.filter(({ territory }) => !territory).map(({ abbreviation, name }) => [abbreviation, name]),
);
