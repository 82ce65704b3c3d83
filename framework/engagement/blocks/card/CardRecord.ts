import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { cardAction, story } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { anything, type ReadFields } from '@framework/guards/readers';

/** The fields of a block that stands for a whole post. */
export const cardFields = {
  story,
  storyGradient: anything,
  /** Followed in place of opening the story. */
  actions: cardAction,
};

export type CardRecord = ReadFields<typeof cardFields> & GivenProps;

/** The card's story, with the gradient that the card adds to it. */
export const getCardStory = ({ story, storyGradient }: CardRecord): Story => ({
  ...story,
  ...(storyGradient ? { storyGradient } : undefined),
});
