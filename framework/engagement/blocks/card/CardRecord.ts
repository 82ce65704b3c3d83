import type { Story } from '@framework/engagement/records';
import type { EngagementAction } from '@framework/engagement/render/contexts';
import type { PlausibleService } from '@framework/engagement/services/PlausibleService';
import type { StyleProp, ViewStyle } from 'react-native';

/** A block that stands for a whole post. */
export type CardRecord = {
  /** Of the post. */
  id?: string;
  name?: string;
  /** The place in the feed, from 1. */
  position?: number;
  cid?: string;
  feedType?: string;
  story?: Story;
  storyGradient?: unknown;
  /** What the card does in place of opening its story. */
  actions?: Omit<EngagementAction, 'type'> & { type?: string | null };
  containerStyle?: StyleProp<ViewStyle>;
  plausibleService?: PlausibleService;
};

/** The story as the card opens it. */
export const getCardStory = ({ story, storyGradient }: CardRecord): Story => ({
  ...story,
  ...(storyGradient ? { storyGradient } : undefined),
});
