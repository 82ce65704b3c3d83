import { imageField } from '@framework/engagement/blocks/fields';
import { anything, boolean, eachOf, fieldsOf, number, type Read, text } from '@framework/guards/readers';
import { textStyle } from '@framework/guards/viewProps';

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

const itemTexts = {
  startLabel: text,
  dismissLabel: text,
  detailsLabel: text,
  elsewhereText: text,
  hiddenText: text,
  undoLabel: text,
  doneLabel: text,
} satisfies Record<keyof ItemTexts, unknown>;

/** An item of the dashboard. It is done once the shopper's data holds the value that `match` names. */
const item = fieldsOf({
  ...itemTexts,
  /** The key that the shopper's choice for the item is kept under. */
  identifier: text,
  categoryId: text,
  isHidden: boolean,
  image: imageField,
  title: text,
  subtitle: text,
  urgency: text,
  /**
   * Whether an item that the shopper has taken care of elsewhere is shown as done; otherwise it is shown as put aside.
   */
  canBeDoneElsewhere: boolean,
  hidesDetails: boolean,
  /**
   * A done "visit", "purchase" or "event" shows how many there are. An "event" keeps its button with `hidesDetails`.
   */
  kind: text,
  link: text,
  doneLink: text,
  /** The button of a done item. Link and label are both needed. */
  exploreLink: text,
  exploreLabel: text,
  /** The value to be found at a path like "size.shoes": in the shopper's data, or in entries of one of its lists. */
  match: fieldsOf({ list: text, path: text, value: anything }),
});

export type DashboardItem = Read<typeof item>;

const group = fieldsOf({ title: text, cardHeight: number, items: eachOf(item) });

export type DashboardGroup = Read<typeof group>;

const fonts = fieldsOf({ regular: textStyle, bold: textStyle, semiBold: textStyle, italic: textStyle });

export type Fonts = Read<typeof fonts>;

export const contents = fieldsOf({
  /** The text with the days that are left, whose number stands for "{{days}}". */
  daysToGo: text,
  title: text,
  subtitle: text,
  /** Under the percentage. */
  caption: text,
  /** The "of" in "1 of 3", the count of a group's done items. */
  countWord: text,
  fonts,
  texts: fieldsOf(itemTexts),
  first: group,
  second: group,
  third: group,
});

export type DashboardContents = Read<typeof contents>;
