import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import type { ContentRecord, EngagementBlock } from '@framework/engagement/records';
import { renderBlock } from '@framework/engagement/render/renderBlock';

/** Renders a block of any type in a slide. The props in `blockProps` reach that block, but not the blocks inside it. */
export const renderSlide = (block: EngagementBlock, blockProps: ContentRecord, key?: number) =>
  renderBlock(defaultBlockComponents, block, (rendered) => (rendered === block ? blockProps : {}), key);
