import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';

/** The strip on which the tabs of a container lie side by side. */
type Strip = {
  readonly view: RefObject<View | null>;
  /** How often a tab has come or gone, which moves those behind it. */
  readonly changes: number;
  noteChange(): void;
};

export const StripContext = createContext<Strip | undefined>(undefined);
