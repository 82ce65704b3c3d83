import { View } from 'react-native';
import type { DrawingsPage } from '@/backend/drawings/pages';
import { Loading } from '@/components/ui/Loading';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { DrawingCard } from '@/screens/drawings/cards/DrawingCard';
import { DrawingCarousel } from '@/screens/drawings/cards/DrawingCarousel';
import { useRefetchAfterPhaseChange } from '@/screens/drawings/DrawingLaunched/drawingPhase';
import { getLoadedDrawings } from '@/screens/drawings/drawingLists';
import type { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { createStyles, useStyles } from '@/theme/styles';

type DrawingPages = ReturnType<typeof useDefinedPagedQuery<DrawingsPage, string>>;

/** The live drawings, and the closed ones below them. */
export function DrawingLive({ closed, live }: { closed: DrawingPages; live: DrawingPages }) {
  const { styles } = useStyles(stylesFactory);
  const openDrawings = getLoadedDrawings(live.data);
  const closedDrawings = getLoadedDrawings(closed.data);
  useRefetchAfterPhaseChange(live, openDrawings);
  const showMore = () => {
    if (closed.hasNextPage) closed.fetchNextPage().catch(logError);
  };
  return (
    <QueryContent loading={<LoadingScreen height={300} />} query={live} topPadding={100}>
      {() => (
        <View style={styles.list}>
          {openDrawings.length > 0 && (
            <View style={styles.cards}>
              {openDrawings.map((drawing) => (
                <DrawingCard drawing={drawing} key={drawing.id} type="live" />
              ))}
            </View>
          )}
          {closed.isLoading && <Loading />}
          {closedDrawings.length > 0 && (
            <View>
              <View style={styles.divider} />
              <Text accessibilityRole="header" fontSize={25} style={styles.title} type="georgia-3xl">
                {i18n.string(keys.drawing.closedTitle)}
              </Text>
              <DrawingCarousel
                drawings={closedDrawings}
                hasMore={closed.hasNextPage}
                onEndReached={showMore}
                type="closed"
              />
            </View>
          )}
        </View>
      )}
    </QueryContent>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  cards: { gap: 64 },
  list: { gap: 64, paddingBottom: 40, paddingHorizontal: 20 },
  divider: { backgroundColor: black, height: 1, marginBottom: 20 },
  title: { marginBottom: 20 },
}));
