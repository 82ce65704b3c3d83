import { initialDiscoverQuery } from '@/backend/loyalty/queries/initialDiscover';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { StandInGround } from '@/navigation/StandInGround';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { useRestoredIcon } from '@/screens/id/appIcons/useRestoredIcon';
import { PostAuthOnboardingCoordinator } from '@/screens/start/onboarding/PostAuthOnboardingCoordinator';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { Feeds } from './Feeds';
import { useDeviceAttributes } from './useDeviceAttributes';

// What draws posts is wanted as soon as this screen is.
TarvikStacked.prefetch().catch(logError);

/** What the app opens on. The feeds wait for no service: what they showed last is on the device. */
export default function DiscoverHome() {
  useDefinedQuery(initialDiscoverQuery());
  useRestoredIcon();
  const isDeviceKnown = useDeviceAttributes();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.discover)}>
      {isDeviceKnown ? <Feeds /> : <StandInGround />}
      <PostAuthOnboardingCoordinator enabled />
    </ScreenWrapper>
  );
}
