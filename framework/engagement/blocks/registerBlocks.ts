import { CTABlock } from './action/CTABlock';
import { registerBlocks } from './registry';
import { TextBlock } from './text/TextBlock';

/** Every kind of block, by the name that posts give it. */
registerBlocks({
  CTA: CTABlock,
  Text: TextBlock,
});
