import { createContext } from 'react';

/** Selects an option of the radio group around a radio button. */
export const RadioGroupContext = createContext<((value: string) => void) | undefined>(undefined);
