import { Pressable } from 'react-native';
import { activitiesQuery } from '@/backend/loyalty/queries/activities';
import type { UserActivity } from '@/backend/records/records.generated';
import { QueryContent } from '@/components/ui/QueryContent/QueryContent';
import { RecyclingList } from '@/components/ui/RecyclingList/RecyclingList';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useRefresh } from '@/components/ui/ScreenWrapper/useRefresh';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Text } from '@/components/ui/Text/Text';
import { formatDate } from '@/core/dates';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { infiniteDataToData } from '@/state/query';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { createStyles, useStyles } from '@/theme/styles';

const visitsQuery = () => activitiesQuery({ activityType: ['Moment'] });

/** The moments that the member has checked into, the latest first. */
export default function MomentsVisited() {
  const { styles } = useStyles(stylesFactory);
  const visits = useDefinedPages(visitsQuery());
  const { isRefreshing, refresh } = useRefresh(visits.refetch);
  return (
    <ScreenWrapper scroll={false}>
      <QueryContent
        empty={
          <ScrollView onRefresh={visits.refetch}>
            <Text style={styles.empty}>{i18n.string(keys.id_v2.loyalty.moments.noneVisited)}</Text>
          </ScrollView>
        }
        isEmpty={({ pages }) => !pages[0]?.edges?.length}
        query={visits}
      >
        {(data) => (
          <RecyclingList
            getKey={({ id }) => id}
            isRefreshing={isRefreshing}
            items={infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node)) ?? []}
            onNearEnd={visits.fetchNextPage}
            onRefresh={refresh}
            renderItem={(visit) => <Visit visit={visit} />}
          />
        )}
      </QueryContent>
    </ScreenWrapper>
  );
}

function Visit({ visit: { eventAt, mobileAppResourceId, title } }: { visit: UserActivity }) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => push(`/id/moment/${mobileAppResourceId}`)}
      style={styles.row}
    >
      <Text type="georgia-lg">{title}</Text>
      {eventAt && <Text type="proxima-regular-xs">{formatDate(eventAt, 'MMMM D, YYYY')}</Text>}
    </Pressable>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  empty: { padding: 40, textAlign: 'center' },
  row: { borderBottomWidth: 1, borderColor: separatorPrimary, gap: 4, padding: 20 },
}));
