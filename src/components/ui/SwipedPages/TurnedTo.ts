import { createContext } from 'react';

/**
 * Whether the shopper has ever turned towards the swiped page that a component is on. Images wait for it, so that no
 * data is spent on pages that nobody opens.
 */
export const TurnedTo = createContext(true);
