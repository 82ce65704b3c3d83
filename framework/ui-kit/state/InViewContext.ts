import { createContext } from 'react';

/**
 * Whether a part of the app can be seen: not on a page beside the visible one, nor under another screen. What moves by
 * itself rests otherwise, or the phone would render it all the time. `useInView` also knows what is scrolled away.
 */
export const InViewContext = createContext(true);
