import { createContext, type ReactNode, useContext } from 'react';

/** The tabs of a `TabZone`, as the parts inside see them. */
type Tabs = {
  /** The tab that is shown, counted from 1. */
  readonly currentTab: number;
  readonly tabCount: number;
  /** The width of a single tab; 0 until it is known. */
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
