import { createContext, useContext } from 'react';
import type { Animated } from 'react-native';
import type { Story } from '../records';
import type { PlaceholderValues } from '../service/TarvikService';

/** A post, as it is reported with the presses in it. */
type PostInfo = {
  id?: string;
  name?: string;
  /** What contains it. Followed links are reported to the app's analytics only in a "feed" or a "story". */
  contentType?: string;
};

/** The action of a pressed block. */
export type EngagementAction = PostInfo & {
  /** "deep-link", "blog-url", "phone", and "email" are handled; any other type is only reported. */
  type?: string;
  /** The URL, phone number, or email address. */
  value?: unknown;
  tag?: string;
  componentId?: string;
  subject?: string;
  body?: string;
};

/** A video that plays in a modal. */
export type VideoLink = {
  readonly source?: { readonly src?: string };
  readonly closeIcon?: { readonly position?: string; readonly color?: string };
};

export type FeedType = 'stacked-feed' | 'scrollable-feed';

/** The post that a block belongs to, and the handlers of the feed or story around it. Empty outside of both. */
export type EngagementContextValue = {
  post?: PostInfo;
  feedType?: FeedType;
  /** Reports and runs the action of a pressed block. */
  handleAction?: (action: EngagementAction) => void;
  /** Opens a story by its id. */
  handleShowStory?: (id: string) => void;
  /** Closes the story. */
  handleBackPress?: () => void;
  /** The visible story. */
  story?: Story;
  language?: string;
  dynamicData?: PlaceholderValues;
  /* The app's own feeds set none of the following. */

  /** Closes the sheet of a story before a product's URL opens. */
  onBack?: () => void;
  /** The opacities of the title and page number over a full-screen card, which fade as the card's story opens. */
  overlays?: readonly Animated.Value[];
  /** Stops the pages around a full-screen card from scrolling while the card is swiped up. */
  setScrollEnabled?: (isEnabled: boolean) => void;
};

export const EngagementContext = createContext<EngagementContextValue>({});

/** The enclosing card, which may have its own action or story. */
export type CardContextValue = {
  story?: Story;
  /** Opens a story, and returns whether that has already reported the press as a click. */
  handleStoryAction?: (story: Story) => boolean;
  cardActions?: EngagementAction;
  /** Screen readers treat the card and all its text as one link. */
  isLink?: boolean;
};

export const CardContext = createContext<CardContextValue>({});

/** Handles presses on content without a target. Without this handler, they enlarge an image or pause a video. */
export const PressContext = createContext<(() => void) | undefined>(undefined);

type CarouselContextValue = {
  /** Slides are counted from 1. */
  currentItem: number;
  totalItems: number;
  /** Width divided by height of the first slide, which the others adopt. */
  standardRatio?: string;
  setImageRatio?: (width: number, height: number) => void;
};

export const CarouselContext = createContext<CarouselContextValue>({ currentItem: 1, totalItems: 0 });

export const useCarouselContext = (): CarouselContextValue => useContext(CarouselContext);
