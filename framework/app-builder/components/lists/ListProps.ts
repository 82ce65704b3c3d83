import type { CommonProps } from '../commonProps';

/** What a repeater hands to each of its layouts; the children are drawn for every item. */
export type ListProps = CommonProps & { data?: readonly unknown[] };

/** What the view of a list takes of them. */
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
  // Only browsers know it.
  ...(dataSet && { dataSet }),
});
