import { createContext } from 'react';

/**
 * Whether a part of the app is visible: not on a page beside the current one, nor under another screen. Animations
 * pause otherwise, to save rendering. `useInView` also detects what is scrolled out of view.
 */
export const InViewContext = createContext(true);
