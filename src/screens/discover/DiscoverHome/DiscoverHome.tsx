import { Placeholder } from '@/screens/placeholders/Placeholder';
import { PostAuthOnboardingCoordinator } from '@/screens/start/onboarding/PostAuthOnboardingCoordinator';

export default function DiscoverHome() {
  return (
    <>
      <Placeholder
        line="Stories from the shop, and what fits you."
        links={{
          Story: '/discover/new-season',
          Collection: '/shop/pindex/new-arrivals',
          'Member code': '/id/qr',
        }}
        title="Discover"
      />
      <PostAuthOnboardingCoordinator enabled />
    </>
  );
}
