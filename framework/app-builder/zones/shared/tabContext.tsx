import { createContext, type ReactNode, useContext } from 'react';

type Tabs = {
  /** The one that is shown, counted from 1. */
  readonly currentTab: number;
  readonly tabCount: number;
  /** How wide the page of a tab is; 0 until that is known. */
  readonly oneTabWidth: number;
  setCurrentTab(tab: number): void;
  setOneTabWidth(width: number): void;
};

const TabContext = createContext<Tabs>({
  currentTab: 1,
  oneTabWidth: 0,
  setCurrentTab: () => {},
  setOneTabWidth: () => {},
  tabCount: 1,
});

export const TabContextProvider = ({ children, value }: { children?: ReactNode; value: Tabs }) => (
  <TabContext value={value}>{children}</TabContext>
);

export const useTabContext = () => useContext(TabContext);
