import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';

/** The views of the member's home: its tabs ("loyalty"), or one of the lists in their place. */
export const ID_SCREEN = {
  achievements: 'achievements',
  earlyaccess: 'earlyaccess',
  exclusiveaccess: 'exclusiveaccess',
  loyalty: 'loyalty',
  moments: 'moments',
} as const;
export type ID_SCREEN = (typeof ID_SCREEN)[keyof typeof ID_SCREEN];

export const ID_TAB = { loyalty: 'loyalty', history: 'history', settings: 'settings' } as const;
export type ID_TAB = (typeof ID_TAB)[keyof typeof ID_TAB];

/** The types of activities that the history shows. Without any, it shows all of them. */
export type ActivityFilters = Readonly<Record<string, boolean>>;

type IDHome = {
  activeScreen: ID_SCREEN;
  selectedActivityFilters?: ActivityFilters;
  /** The view around the punch card, to which a link may lead. */
  nibbetPunchCardRef?: RefObject<View | null>;
  scrollToOffset: (y: number) => void;
  /** Scrolls until the bar with the tabs is at the top. */
  scrollToTop: () => void;
  setActiveScreen: (screen: ID_SCREEN) => void;
  setSelectedActivityFilters: (filters?: ActivityFilters) => void;
  /** Opens a tab. The history can open with a filter, which ends as the member leaves it. */
  setSelectedIDTab: (tab: ID_TAB, filters?: ActivityFilters) => void;
};

const doNothing = () => {};

/** The state and the actions of the member's home, for its components. On other screens the actions do nothing. */
export const IDContext = createContext<IDHome>({
  activeScreen: ID_SCREEN.loyalty,
  scrollToOffset: doNothing,
  scrollToTop: doNothing,
  setActiveScreen: doNothing,
  setSelectedActivityFilters: doNothing,
  setSelectedIDTab: doNothing,
});
