import type { CommonProps } from '../commonProps';

/** The props that a repeater hands to each of its layouts. The children are rendered for every item. */
export type ListProps = CommonProps & { data?: readonly unknown[] };

/** The props that the view of a list takes from these. */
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
  // Only browsers know data attributes.
  ...(dataSet && { dataSet }),
});
