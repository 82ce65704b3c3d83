import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import type { EngagementBlock } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, type Read } from '@framework/guards/readers';

/** A text that links to more. Only a literal `true` enables it. */
export const viewMore = fieldsOf({
  ...TextBlock.read.fields,
  enabled: (value): boolean => value === true,
});

/** Returns the slides of a carousel, with the "view more" text as the last one if enabled. */
export function addViewMoreSlide(slides: readonly EngagementBlock[] = [], more?: Read<typeof viewMore>) {
  if (!more?.enabled) return slides;
  const containerStyle = {
    alignItems: 'center',
    // The same shape as the first slide's image.
    aspectRatio: toNumber(slides[0]?.ratio) || 1,
    justifyContent: 'center',
  };
  return [...slides, { private_type: 'Text', containerStyle, ...more }];
}
