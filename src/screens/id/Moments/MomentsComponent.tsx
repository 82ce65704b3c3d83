import { StyleSheet, View } from 'react-native';
import { momentsQuery } from '@/backend/loyalty/queries/moments';
import { ShowMore } from '@/screens/product/ShowMore/ShowMore';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { MomentCard } from './MomentCard';

/** Every moment, the nearest first. */
export function MomentsComponent() {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPages(momentsQuery());
  const moments = infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node));
  return (
    <View style={styles.page}>
      {moments?.map((moment) => (
        <MomentCard height={240} key={moment.id} moment={moment} paused rounded />
      ))}
      <ShowMore
        handleShowMorePress={fetchNextPage}
        hasNextPage={hasNextPage}
        isFetchingNextPage={isFetchingNextPage}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 10, paddingHorizontal: 20, paddingVertical: 20 } });
