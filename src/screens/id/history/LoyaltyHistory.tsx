/*
 * Lists the member's activities as cards under a header with a filter button. The chosen types
 * live in `IDContext`, and go from there into the activities query, so the filtering is done by
 * the query and not on the loaded entries. Pressing the button opens the modal with the current
 * types, and its answer is written back to the context. `ShowMoreList` receives the query itself
 * and passes the activities to the function that renders them.
 */
import { use } from 'react';
import { View } from 'react-native';
import { activitiesQuery } from '@/backend/loyalty/queries/activities';
import { newestOrdersQuery } from '@/backend/loyalty/queries/orders';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { IDContext } from '@/screens/id/AccountHome/IDContext';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { FilterIcon } from '@/screens/shop/filter/icons';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { ActivityCard } from './ActivityCard';
import { ActivityFilterModal } from './ActivityFilterModal';

const strings = keys.id_v2.loyalty.activities;

/** The History tab of the member's home: their activities, with the points for each. */
export function LoyaltyHistory() {
  const { palette, styles } = useStyles(stylesFactory);
  // Read once here and passed to each card, which uses it for the description when the activity
  // has no color of its own.
  const { tierColor } = useTierInfo();
  const { activityTypes, setActivityTypes } = use(IDContext);
  const query = useDefinedPagedQuery(activitiesQuery({ activityType: activityTypes }));
  // `every` is true for an empty list, so no filter and Order alone both get the message about
  // missing orders. Order with Tier gets the general one.
  const isUnfilteredOrOrders = activityTypes.every((type) => type === 'Order');
  // Not shown here. Loading the orders sends their brands to the feed's service.
  useDefinedPagedQuery(newestOrdersQuery());
  const filter = i18n.string(strings.filter);
  // At 0 the button shows the plain label, and its details hold false in place of a number.
  const count = activityTypes.length;
  const changeFilter = async () => {
    const types = await showModal(ActivityFilterModal, { initialTypes: activityTypes });
    // A closed modal gives undefined and changes nothing. An empty array is truthy, so applying a
    // cleared selection does remove the filter.
    if (types) setActivityTypes(types);
  };
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Text
          accessibilityRole="header"
          fontWeight="300"
          letterSpacing={1.5}
          textTransform="uppercase"
          type="base-2xl"
        >
          {i18n.string(strings.history)}
        </Text>
        <Pressable
          accessibilityLabel={filter}
          accessibilityRole="button"
          details={[count > 0 && String(count)]}
          hitSlop={HIT_SLOP}
          onPress={() => void attempt(changeFilter)}
          style={styles.filter}
        >
          <FilterIcon color={palette.textPrimary} height={16} width={16} />
          <Text textTransform="none" type="proxima-lg">
            {count > 0 ? i18n.string(strings.filterWithCount, { count }) : filter}
          </Text>
        </Pressable>
      </View>
      <ShowMoreList
        emptyMessageKey={isUnfilteredOrOrders ? keys.myOrders.noOrders : strings.noneOfKind}
        query={query}
        style={styles.list}
      >
        {(activities) =>
          activities.map((activity) => (
            <View key={activity.id} style={styles.entry}>
              <ActivityCard activity={activity} tierColor={tierColor} />
            </View>
          ))
        }
      </ShowMoreList>
    </View>
  );
}

/**
 * The vertical padding of neighboring entries adds up to a gap of 16 between two cards.
 */
const stylesFactory = createStyles({
  page: { paddingVertical: 20 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 7,
    paddingHorizontal: 20,
  },
  filter: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  list: { paddingHorizontal: 20 },
  entry: { paddingVertical: 8 },
});
