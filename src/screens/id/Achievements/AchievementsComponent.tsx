import { StyleSheet, View } from 'react-native';
import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { ShowMore } from '@/screens/product/ShowMore/ShowMore';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { AchievementCardGrid } from './AchievementCardGrid';

/** The member's achievements. */
export function AchievementsComponent() {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPages(achievementsQuery());
  const achievements = infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node));
  return (
    <View style={styles.page}>
      {achievements?.length ? (
        <>
          <AchievementCardGrid achievements={achievements} />
          <ShowMore
            handleShowMorePress={fetchNextPage}
            hasNextPage={hasNextPage}
            isFetchingNextPage={isFetchingNextPage}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 30, marginHorizontal: 20, paddingVertical: 15 } });
