import type { CommonProps } from '../commonProps';

/** The props that a repeater passes to each of its layouts. The children are rendered for every item. */
export type ListProps = CommonProps & { data?: readonly unknown[] };

/** Returns the props for the view of a list. */
export const getViewProps = ({
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  accessible,
  dataSet,
  nativeID,
}: ListProps) => ({
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  accessible,
  nativeID,
  // Data attributes exist only on the web.
  ...(dataSet && { dataSet }),
});
