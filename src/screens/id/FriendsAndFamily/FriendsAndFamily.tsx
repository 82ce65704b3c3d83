import { ScrollView, StyleSheet, View } from 'react-native';
import { useSpecialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import {
  canReadFeature,
  canWriteFeature,
  getSpecialFeature,
} from '@/backend/loyalty/discounts/specialFeatures';
import { buddiesQuery } from '@/backend/loyalty/queries/buddies';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { formatDate, isValidDate } from '@/core/dates/operations';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { Buddy } from '@/records/loyalty/records.generated';
import { LoyaltyHeader } from '@/screens/id/MemberPage/MemberPage';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { BuddiesForm } from './BuddiesForm';

const strings = keys.id_v2.loyalty.manageFriendsFamily;

const isConfiguration = g.object({ end_date: g.string().maybe(), maximum_buddies: g.number().maybe() });

/** Returns whether the member may add friends and family, how many, and until when the list can be changed. */
function readFeature(response: Parameters<typeof getSpecialFeature>[0]) {
  const { configuration, scope } = getSpecialFeature(response, 'BUDDY');
  const { end_date: end, maximum_buddies: maximum } = validate(configuration, isConfiguration) ?? {};
  return {
    canRead: canReadFeature(scope),
    canWrite: canWriteFeature(scope),
    endDate: end && isValidDate(end) ? formatDate(end, 'MMMM D') : undefined,
    maximum: maximum ?? undefined,
  };
}

/** The people who share an employee's discount. Empty for other members. */
export default function FriendsAndFamily() {
  const features = useSpecialFeaturesQuery();
  const feature = readFeature(features.data);
  const buddies = useDefinedQuery(buddiesQuery());
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <LoyaltyHeader title={i18n.string(strings.title)} />
      <MembersOnly>
        <QueryContent query={{ ...features, data: features.data?.specialFeatures }}>
          {() =>
            feature.canRead && (
              <QueryContent query={buddies}>
                {(list) => <BuddyList buddies={list} feature={feature} />}
              </QueryContent>
            )
          }
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

type Props = { buddies: readonly Buddy[]; feature: ReturnType<typeof readFeature> };

/** The friends-and-family rules and list. The list is a form while changes are allowed. */
function BuddyList({ buddies, feature }: Props) {
  const { canWrite, endDate, maximum } = feature;
  if (maximum === undefined) return null;
  const lines = canWrite
    ? [
        endDate && i18n.string(strings.currentTimeWindow, { endDate }),
        i18n.string(strings.currentSlotsReached, { current: buddies.length, max: maximum }),
      ]
    : [
        i18n.string(strings.windowEnded),
        ...buddies.map(({ email, relationshipType }) =>
          relationshipType ? `${email} (${relationshipType})` : email,
        ),
      ];
  const introduction = (
    <View style={styles.textContainer}>
      {[i18n.string(strings.description), ...lines].map(
        (line) =>
          line && (
            <Text key={line} lineHeight={24} type="georgia-md">
              {line}
            </Text>
          ),
      )}
    </View>
  );
  return canWrite ? (
    <BuddiesForm buddies={buddies} maximum={maximum}>
      {introduction}
    </BuddiesForm>
  ) : (
    <ScrollView contentContainerStyle={styles.page}>{introduction}</ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 160, paddingHorizontal: 25, paddingTop: 30 },
  textContainer: { gap: 20 },
});
