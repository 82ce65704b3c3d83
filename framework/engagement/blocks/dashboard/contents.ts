import { imageField } from '@framework/engagement/blocks/fields';
import { anything, boolean, eachOf, fieldsOf, number, type Read, text } from '@framework/guards/readers';
import { textStyle } from '@framework/guards/viewProps';

/** The default labels of a dashboard item. Editors can override each for the whole dashboard or for a single item. */
export const defaultLabels = {
  startLabel: 'Start',
  /** An empty label removes the button, for apps without a dialog for it. */
  dismissLabel: 'Not for me',
  detailsLabel: 'See details',
  elsewhereText: 'You have taken care of this elsewhere.',
  hiddenText: 'You have put this aside.',
  undoLabel: 'Undo',
  doneLabel: 'Done',
};

export type ItemLabels = typeof defaultLabels;

const labelFields = {
  startLabel: text,
  dismissLabel: text,
  detailsLabel: text,
  elsewhereText: text,
  hiddenText: text,
  undoLabel: text,
  doneLabel: text,
} satisfies Record<keyof ItemLabels, unknown>;

/** An item of the dashboard. It is done once the shopper's data contains the value described by `match`. */
const item = fieldsOf({
  ...labelFields,
  /** The key that stores the shopper's choice for the item. */
  identifier: text,
  categoryId: text,
  isHidden: boolean,
  image: imageField,
  title: text,
  subtitle: text,
  urgency: text,
  /** Whether an item that the shopper completed elsewhere is shown as done instead of dismissed. */
  canBeDoneElsewhere: boolean,
  hidesDetails: boolean,
  /** A completed "visit", "purchase", or "event" shows its count. An "event" keeps its button with `hidesDetails`. */
  kind: text,
  link: text,
  doneLink: text,
  /** The button of a completed item. Requires both link and label. */
  exploreLink: text,
  exploreLabel: text,
  /** The value expected at a path like "size.shoes", in the shopper's data or in the entries of one of its lists. */
  match: fieldsOf({ list: text, path: text, value: anything }),
});

export type DashboardItem = Read<typeof item>;

const group = fieldsOf({ title: text, cardHeight: number, items: eachOf(item) });

export type DashboardGroup = Read<typeof group>;

const fonts = fieldsOf({ regular: textStyle, bold: textStyle, semiBold: textStyle, italic: textStyle });

export type Fonts = Read<typeof fonts>;

export const contents = fieldsOf({
  /** The text with the number of days left, which replaces "{{days}}". */
  daysToGo: text,
  title: text,
  subtitle: text,
  /** Below the percentage. */
  caption: text,
  /** The "of" in "1 of 3", the number of completed items in a group. */
  countWord: text,
  fonts,
  texts: fieldsOf(labelFields),
  first: group,
  second: group,
  third: group,
});

export type DashboardContents = Read<typeof contents>;
