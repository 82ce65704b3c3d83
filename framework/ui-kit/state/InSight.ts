import { createContext } from 'react';

/**
 * Whether a part of the app can be seen: not on a page beside the one on show, nor under another screen. What moves by
 * itself rests otherwise, or the phone would draw it all the time. `useInSight` also knows what is scrolled away.
 */
export const InSight = createContext(true);
