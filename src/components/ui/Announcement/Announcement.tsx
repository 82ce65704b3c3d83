import { Fragment } from 'react';
import { View, type ViewProps } from 'react-native';
import { useLasting } from '@/core/utilities/useLasting';

type Props = ViewProps & {
  /** The number of earlier times. The same message is told again whenever it changes. */
  count?: number;
};

/** How long a screen reader may take to notice a region. */
const REGION_MS = 100;

/** A message that a screen reader tells as soon as it appears. */
export function Announcement({ children, count = 0, ...props }: Props) {
  // A screen reader tells only what comes into a region that is there already, so the message comes in a second time.
  const isRegionThere = useLasting(true, REGION_MS);
  return (
    <View accessibilityLiveRegion="polite" {...props}>
      <Fragment key={`${isRegionThere} ${count}`}>{children}</Fragment>
    </View>
  );
}
