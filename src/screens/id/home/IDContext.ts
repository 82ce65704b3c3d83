import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';

/** What the member's home shows: its tabs, or one of the lists in their place. */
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

/** Which kinds of activities the history shows; all of them without any. */
export type ActivityFilters = Readonly<Record<string, boolean>>;

type IDHome = {
  activeScreen: ID_SCREEN;
  selectedActivityFilters?: ActivityFilters;
  /** Around the punch card, to which a link may lead. */
  nibbetPunchCardRef?: RefObject<View | null>;
  scrollToOffset: (y: number) => void;
  /** Until the bar with the tabs is at the top. */
  scrollToTop: () => void;
  setActiveScreen: (screen: ID_SCREEN) => void;
  setSelectedActivityFilters: (filters?: ActivityFilters) => void;
  setSelectedIDTab: (tab: ID_TAB) => void;
};

const doNothing = () => {};

/** The member's home, for what is drawn in it. Elsewhere it does nothing. */
export const IDContext = createContext<IDHome>({
  activeScreen: ID_SCREEN.loyalty,
  scrollToOffset: doNothing,
  scrollToTop: doNothing,
  setActiveScreen: doNothing,
  setSelectedActivityFilters: doNothing,
  setSelectedIDTab: doNothing,
});
