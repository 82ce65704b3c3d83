import type { PlaceholderValues } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** What the feed provides to a page in one of its posts. */
type PageFeed = {
  /** The values for placeholders in the feed's text. Some arrive after the page has rendered. */
  readonly dynamicData?: PlaceholderValues;
  /** Leaves the screen, unless it can't be left. */
  readonly goBack?: () => void;
  readonly openLink?: (url: string) => void;
};

export const PageFeedContext = createContext<PageFeed>({});
