import { createContext } from 'react';

/**
 * Whether the shopper has ever turned towards the component's swiped page. Images wait for that, so that no data is
 * spent on pages that nobody opens.
 */
export const TurnedTo = createContext(true);
