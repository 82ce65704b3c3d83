import { createContext } from 'react';

/**
 * Whether the surrounding screen or carousel page is visible. Animations pause while it isn't, to save rendering.
 * `useInView` also detects views that are scrolled out of view.
 */
export const InViewContext = createContext(true);
