import type { PictureSource } from '@platform/cachedImage.types';
import type { StyleProp, TextStyle } from 'react-native';

/** What an item says beside its title. Editors may word each for the whole dashboard, or for one item. */
export const defaultTexts = {
  startLabel: 'Start',
  /** Empty where the app has no dialog for it. */
  dismissLabel: 'Not for me',
  detailsLabel: 'See details',
  elsewhereText: 'You have taken care of this elsewhere.',
  hiddenText: 'You have put this aside.',
  undoLabel: 'Undo',
  doneLabel: 'Done',
};

export type ItemTexts = typeof defaultTexts;

/** Something that a shopper may plan, and is done once the shopper's own data tells so. */
export type DashboardItem = Partial<ItemTexts> & {
  /** What the shopper's choice for it is kept by. */
  identifier?: string;
  categoryId?: string;
  isHidden?: boolean;
  image?: PictureSource;
  title?: string;
  subtitle?: string;
  urgency?: string;
  /** It counts as done when the shopper has seen to it elsewhere; without that, they have put it aside. */
  canBeDoneElsewhere?: boolean;
  hidesDetails?: boolean;
  /** Of "visit", "purchase" and "event", a done item tells how many there are; an event always has its button. */
  kind?: string;
  link?: string;
  doneLink?: string;
  /** Where to go on from a done item. Both are needed. */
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
  /** With "{{days}}" in it. */
  daysToGo?: string;
  title?: string;
  subtitle?: string;
  /** Under the percentage. */
  caption?: string;
  /** Between how many items of a group are done and how many there are. */
  countWord?: string;
  fonts?: Fonts;
  texts?: Partial<ItemTexts>;
  first?: DashboardGroup;
  second?: DashboardGroup;
  third?: DashboardGroup;
};
