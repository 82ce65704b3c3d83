import { Resting } from '@platform/layout/resting';
import { type NavigationState, useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useDeferredValue } from 'react';
import { FarBelow } from '@/components/ui/PageContent/PageContent';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useLasting } from '@/core/utilities/useLasting';

/** The number of screens over a page that gives up its content. */
const FAR = 3;

/** Meanwhile the sheet that led to the next screen closes, and that screen is drawn, on a slow phone, too. */
const SETTLE_MS = 3 * ONE_SECOND_IN_MS;

const getDepth = ({ index, routes }: NavigationState, key: string): number =>
  index - routes.findIndex((route) => route.key === key);

/** Whether Android's navigator may let a screen rest. It is awake once on its way down, to give up its content. */
export const mayRest = (state: NavigationState, key: string): boolean => getDepth(state, key) !== FAR;

/**
 * A screen of a tab's stack. It rests below others, so that a change costs the same however many of them there are, and
 * takes all changes when the shopper comes back.
 */
export function RestingScreen({ children }: PropsWithChildren) {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const isCovered = useNavigationState((state) => getDepth(state, key) > 0);
  const isFar = useNavigationState((state) => getDepth(state, key) >= FAR);
  const hasSettled = useLasting(isCovered, SETTLE_MS);
  const givesUp = useDeferredValue(useLasting(isFar, SETTLE_MS)) && isFar;
  const hasGivenUp = useLasting(givesUp, 0);
  return (
    <Resting isResting={hasSettled && !isFocused && givesUp === hasGivenUp}>
      <FarBelow value={givesUp}>{children}</FarBelow>
    </Resting>
  );
}
