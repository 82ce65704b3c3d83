import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { addInsets } from '@framework/engagement/render/insets';

/** Returns the props that a layout block passes to its children, apart from their own fields. */
export const getNestedProps = ({
  bgPadding,
  cardContainerStyle,
  containerStyle,
  feedType,
  reportsClicks,
}: CommonBlockProps): CommonBlockProps => ({
  bgPadding,
  cardContainerStyle: addInsets(containerStyle, cardContainerStyle),
  feedType,
  reportsClicks,
});
