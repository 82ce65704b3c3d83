import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { cardAction, story } from '@framework/engagement/blocks/fields';
import type { ReadFields } from '@framework/guards/readers';

/** The fields of a block that represents a whole post. `actions` runs instead of opening the story. */
export const cardFields = { story, actions: cardAction };

export type CardRecord = ReadFields<typeof cardFields> & CommonBlockProps;
