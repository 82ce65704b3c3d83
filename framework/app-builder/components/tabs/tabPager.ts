import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';

/** The contents of all tabs, side by side in a container that shows one of them. */
type TabPager = {
  readonly view: RefObject<View | null>;
  /** How many times a tab was added or removed, which moves those after it. */
  readonly tabListVersion: number;
  onTabsChange(): void;
};

export const TabPagerContext = createContext<TabPager | undefined>(undefined);
