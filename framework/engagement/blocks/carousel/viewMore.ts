import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import type { EngagementBlock } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, type Read } from '@framework/guards/readers';

/** A text that leads to more. Only a plain `true` switches it on. */
export const viewMore = fieldsOf({
  ...TextBlock.read.fields,
  enabled: (value): boolean => value === true,
});

/** The slides of a carousel. The last one may be a text that leads to more. */
export function listSlides(slides: readonly EngagementBlock[] = [], more?: Read<typeof viewMore>) {
  if (!more?.enabled) return slides;
  const containerStyle = {
    alignItems: 'center',
    // As high as the first slide's image.
    aspectRatio: toNumber(slides[0]?.ratio) || 1,
    justifyContent: 'center',
  };
  return [...slides, { private_type: 'Text', containerStyle, ...more }];
}
