import { imageField } from '@framework/engagement/blocks/fields';
import {
  anything,
  eachOf,
  fieldsOf,
  type Read,
  readBoolean,
  readNumber,
  readText,
} from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';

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
  startLabel: readText,
  dismissLabel: readText,
  detailsLabel: readText,
  elsewhereText: readText,
  hiddenText: readText,
  undoLabel: readText,
  doneLabel: readText,
} satisfies Record<keyof ItemLabels, unknown>;

/** A to-do on the dashboard. It is done once the shopper's data contains the value described by `match`. */
const item = fieldsOf({
  ...labelFields,
  /** The key that stores the shopper's choice for the item. */
  identifier: readText,
  categoryId: readText,
  isHidden: readBoolean,
  image: imageField,
  title: readText,
  subtitle: readText,
  urgency: readText,
  /** Whether an item that the shopper completed elsewhere is shown as done instead of dismissed. */
  canBeDoneElsewhere: readBoolean,
  hidesDetails: readBoolean,
  /**
   * A completed "visit", "purchase", or "event" shows how many entries of the shopper's data match it. With
   * `hidesDetails`, only a completed "event" has a link.
   */
  kind: readText,
  link: readText,
  doneLink: readText,
  /** The button of a completed item. Requires both link and label. */
  exploreLink: readText,
  exploreLabel: readText,
  /** The value expected at a path like "size.shoes", in the shopper's data or in the entries of one of its lists. */
  match: fieldsOf({ list: readText, path: readText, value: anything }),
});

export type DashboardItem = Read<typeof item>;

const group = fieldsOf({ title: readText, cardHeight: readNumber, items: eachOf(item) });

export type DashboardGroup = Read<typeof group>;

const fonts = fieldsOf({
  regular: readTextStyle,
  bold: readTextStyle,
  semiBold: readTextStyle,
  italic: readTextStyle,
});

export type Fonts = Read<typeof fonts>;

export const contents = fieldsOf({
  /** The text with the number of days left, which replaces "{{days}}". */
  daysToGo: readText,
  title: readText,
  subtitle: readText,
  /** Below the percentage. */
  caption: readText,
  /** The "of" in "1 of 3", the number of completed items in a group. */
  countWord: readText,
  fonts,
  texts: fieldsOf(labelFields),
  first: group,
  second: group,
  third: group,
});

export type DashboardContents = Read<typeof contents>;
