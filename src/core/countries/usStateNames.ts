import { usStates } from './usStates';

/** The fifty states and the federal district, by postal code. */
export const usStateNames: Record<string, string> = Object.fromEntries(
  usStates.filter(({ territory }) => !territory).map(({ abbreviation, name }) => [abbreviation, name]),
);
