import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import type { ContentRecord, EngagementBlock } from '@framework/engagement/records';
import { drawBlock } from '@framework/engagement/render/drawBlock';

/** Draws a block of any kind in a slide. The props in `given` reach that block, but not the blocks inside it. */
export const drawSlide = (block: EngagementBlock, given: ContentRecord, key?: number) =>
  drawBlock(defaultBlockComponents, block, (drawn) => (drawn === block ? given : {}), key);
