import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import type { Story } from '@framework/engagement/records';
import type { EngagementAction } from '@framework/engagement/render/contexts';
import type { StyleProp, ViewStyle } from 'react-native';

/** The fields of a block that stands for a whole post. */
export type CardRecord = {
  /** The post's id. */
  id?: string;
  name?: string;
  /** The place in the feed, from 1. */
  position?: number;
  cid?: string;
  feedType?: string;
  story?: Story;
  storyGradient?: unknown;
  /** Followed in place of opening the story. */
  actions?: Omit<EngagementAction, 'type'> & { type?: string | null };
  containerStyle?: StyleProp<ViewStyle>;
  plausibleService?: PlausibleService;
};

/** The card's story, with the gradient that the card adds to it. */
export const getCardStory = ({ story, storyGradient }: CardRecord): Story => ({
  ...story,
  ...(storyGradient ? { storyGradient } : undefined),
});
