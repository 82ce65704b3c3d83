import { Fragment } from 'react';
import { View, type ViewProps } from 'react-native';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

type Props = ViewProps & {
  /** The number of earlier announcements. When it changes, the same message is announced again. */
  count?: number;
};

/** How long a screen reader may take to notice a region. */
const REGION_MS = 100;

/** A message that screen readers announce as soon as it appears. */
export function Announcement({ children, count = 0, ...props }: Props) {
  // Screen readers only announce content that is added to an existing region, so the message is added after a delay.
  const isRegionThere = useIsTrueFor(true, REGION_MS);
  return (
    <View accessibilityLiveRegion="polite" {...props}>
      <Fragment key={`${isRegionThere} ${count}`}>{children}</Fragment>
    </View>
  );
}
