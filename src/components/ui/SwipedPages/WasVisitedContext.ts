import { createContext } from 'react';

/** Whether the surrounding swiped page has been visible. Images load only after that. */
export const WasVisitedContext = createContext(true);
