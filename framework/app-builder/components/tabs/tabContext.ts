import { createContext } from 'react';

type Tabs = {
  /** The selected tab, counted from 1. */
  readonly currentTab: number;
  readonly tabCount: number;
  /** The width of a single tab, or 0 before it has been measured. */
  readonly oneTabWidth: number;
  setCurrentTab(tab: number): void;
  setOneTabWidth(width: number): void;
};

/** The state of a `TabZone` for the components inside. */
export const TabContext = createContext<Tabs>({
  currentTab: 1,
  oneTabWidth: 0,
  setCurrentTab: () => {},
  setOneTabWidth: () => {},
  tabCount: 1,
});
