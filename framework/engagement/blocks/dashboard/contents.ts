import type { PictureSource } from '@platform/media/cachedImage.types';
import type { StyleProp, TextStyle } from 'react-native';

/**
 * The texts of a dashboard item beside its title. Editors may replace each for the whole dashboard, or for one item.
 */
export const defaultTexts = {
  startLabel: 'Start',
  /** An empty text removes the button, for an app that has no dialog for it. */
  dismissLabel: 'Not for me',
  detailsLabel: 'See details',
  elsewhereText: 'You have taken care of this elsewhere.',
  hiddenText: 'You have put this aside.',
  undoLabel: 'Undo',
  doneLabel: 'Done',
};

export type ItemTexts = typeof defaultTexts;

/** An item of the dashboard. It is done once the shopper's data holds the value that `match` names. */
export type DashboardItem = Partial<ItemTexts> & {
  /** The key that the shopper's choice for the item is kept under. */
  identifier?: string;
  categoryId?: string;
  isHidden?: boolean;
  image?: PictureSource;
  title?: string;
  subtitle?: string;
  urgency?: string;
  /**
   * Whether an item that the shopper has taken care of elsewhere is shown as done; otherwise it is shown as put aside.
   */
  canBeDoneElsewhere?: boolean;
  hidesDetails?: boolean;
  /**
   * A done "visit", "purchase" or "event" shows how many there are. An "event" keeps its button with `hidesDetails`.
   */
  kind?: string;
  link?: string;
  doneLink?: string;
  /** The button of a done item. Link and label are both needed. */
  exploreLink?: string;
  exploreLabel?: string;
  /** The value to be found at a path like "size.shoes": in the shopper's data, or in entries of one of its lists. */
  match?: { list?: string; path?: string; value?: unknown };
};

export type DashboardGroup = {
  title?: string;
  cardHeight?: number | string;
  items?: readonly DashboardItem[];
};

export type Fonts = { [font in 'regular' | 'bold' | 'semiBold' | 'italic']?: StyleProp<TextStyle> };

export type DashboardContents = {
  /** The text with the days that are left, whose number stands for "{{days}}". */
  daysToGo?: string;
  title?: string;
  subtitle?: string;
  /** Under the percentage. */
  caption?: string;
  /** The "of" in "1 of 3", the count of a group's done items. */
  countWord?: string;
  fonts?: Fonts;
  texts?: Partial<ItemTexts>;
  first?: DashboardGroup;
  second?: DashboardGroup;
  third?: DashboardGroup;
};
