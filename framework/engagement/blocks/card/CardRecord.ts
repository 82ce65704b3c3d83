import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { cardAction, story } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { anything, type ReadFields } from '@framework/guards/readers';

/** The fields of a block that represents a whole post. */
export const cardFields = {
  story,
  storyGradient: anything,
  /** Runs instead of opening the story. */
  actions: cardAction,
};

export type CardRecord = ReadFields<typeof cardFields> & CommonBlockProps;

/** Returns the card's story with the card's gradient merged in. */
export const getCardStory = ({ story, storyGradient }: CardRecord): Story => ({
  ...story,
  ...(storyGradient ? { storyGradient } : undefined),
});
