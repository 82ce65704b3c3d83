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

// The code that draws posts is needed as soon as this screen.
TarvikStacked.prefetch().catch(logError);

/** The home screen, with its two feeds. They wait for no service, since their last posts are kept on the device. */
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
