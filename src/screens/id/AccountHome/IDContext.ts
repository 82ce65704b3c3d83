import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';
import type { ActivityFilter } from '@/records/loyalty/activities';

/** The views of the member's home: the tabs ("loyalty"), or a list that replaces them. */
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

type IDContextValue = {
  activeScreen: ID_SCREEN;
  /** The activity types that the history shows. Empty: all of them. */
  activityTypes: readonly ActivityFilter[];
  /** The view around the punch card, which links can scroll to. */
  nibbetPunchCardRef?: RefObject<View | null>;
  /** Scrolls until the tab bar is at the top. */
  scrollToTop: () => void;
  setActiveScreen: (screen: ID_SCREEN) => void;
  setActivityTypes: (types: readonly ActivityFilter[]) => void;
  /** Opens a tab. `types` apply to the history until the member leaves it. */
  setSelectedIDTab: (tab: ID_TAB, types?: readonly ActivityFilter[]) => void;
};

const doNothing = () => {};

/** The state and actions of the member's home. On other screens the actions do nothing. */
export const IDContext = createContext<IDContextValue>({
  activeScreen: ID_SCREEN.loyalty,
  activityTypes: [],
  scrollToTop: doNothing,
  setActiveScreen: doNothing,
  setActivityTypes: doNothing,
  setSelectedIDTab: doNothing,
});
