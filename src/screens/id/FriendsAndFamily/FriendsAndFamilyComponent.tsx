import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { Buddy } from '@/records/loyalty/records.generated';
import { BuddiesForm } from './BuddiesForm';
import type { BuddyFeature } from './useBuddyFeature';

const strings = keys.id_v2.loyalty.manageFriendsFamily;

type Props = { buddies: readonly Buddy[]; feature: BuddyFeature };

/** The friends-and-family rules and list. The list is a form while changes are allowed. */
export function FriendsAndFamilyComponent({ buddies, feature }: Props) {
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
