import { useSpecialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import { buddiesQuery } from '@/backend/loyalty/queries/buddies';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { LoyaltyHeader } from '@/screens/id/LoyaltyHeader/LoyaltyHeader';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { FriendsAndFamilyComponent } from './FriendsAndFamilyComponent';
import { useBuddyFeature } from './useBuddyFeature';

/** The people who share an employee's discount. Empty for other members. */
export default function FriendsAndFamily() {
  const features = useSpecialFeaturesQuery();
  const feature = useBuddyFeature();
  const buddies = useDefinedQuery(buddiesQuery());
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <LoyaltyHeader title={i18n.string(keys.id_v2.loyalty.manageFriendsFamily.title)} />
      <MembersOnly>
        <QueryContent query={{ ...features, data: features.data?.specialFeatures }}>
          {() =>
            feature.canRead && (
              <QueryContent query={buddies}>
                {(list) => <FriendsAndFamilyComponent buddies={list} feature={feature} />}
              </QueryContent>
            )
          }
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
