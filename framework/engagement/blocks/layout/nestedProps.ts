import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import type { ContentRecord } from '@framework/engagement/records';
import { addInsets } from '@framework/engagement/render/insets';

/** The props that a renderer passes to its blocks, and that layout blocks pass on to their children. */
const SHARED = ['bgPadding', 'feedType', 'onBack', 'reportsClicks'] as const;

/** Returns the props that a layout block passes to its children, apart from their own fields. */
export const getNestedProps = (layout: CommonBlockProps): ContentRecord => ({
  ...Object.fromEntries(SHARED.map((name) => [name, layout[name]])),
  cardContainerStyle: addInsets(layout.containerStyle, layout.cardContainerStyle),
});
