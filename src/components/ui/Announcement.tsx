import { Fragment } from 'react';
import { View, type ViewProps } from 'react-native';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

type Props = ViewProps & {
  /** The number of earlier announcements. When it changes, the same message is announced again. */
  count?: number;
};

/** How long a screen reader takes to register a live region. */
const REGION_MS = 100;

/** A message that screen readers announce as soon as it appears. */
export function Announcement({ children, count = 0, ...props }: Props) {
  // Screen readers only announce content that is added to an existing region, so the message is added after a delay.
  const isRegionReady = useIsTrueFor(true, REGION_MS);
  return (
    <View accessibilityLiveRegion="polite" {...props}>
      <Fragment key={`${isRegionReady} ${count}`}>{children}</Fragment>
    </View>
  );
}
