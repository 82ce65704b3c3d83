import { Image, View } from 'react-native';
import type { MyDrawingsPage } from '@/backend/drawings/pages';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { MyDrawingCard } from '@/screens/drawings/cards/MyDrawingCard';
import { countEntries, getEntriesByStatus } from '@/screens/drawings/drawingLists';
import type { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

type EntryPages = ReturnType<typeof useDefinedPagedQuery<MyDrawingsPage, string>>;

const groups = [
  { status: 'REGISTERED', title: keys.drawing.drawingsEntered },
  { status: 'WON', title: keys.drawing.drawingsWon },
  { status: 'COLLECTED', title: keys.drawing.drawingsCollected },
  { status: 'LOST', title: keys.drawing.drawingsLost },
] as const;

/** Returns the entries grouped by status, without empty groups. */
const getGroups = (pages: EntryPages['data']) =>
  groups
    .map(({ status, title }) => ({ entries: getEntriesByStatus(pages, status), title }))
    .filter(({ entries }) => entries.length > 0);

type Props = {
  drawings: EntryPages;
  toLiveTab: () => void;
};

/** The member's entries. All pages are loaded, since an old entry may still be open, or have won. */
export function MyDrawings({ drawings, toLiveTab }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { data, fetchNextPage, hasNextPage } = drawings;
  useFetchAllPages(drawings);
  return (
    <QueryContent
      empty={<DrawingsEmpty toLiveTab={toLiveTab} />}
      isEmpty={() => countEntries(data) === 0 && !hasNextPage}
      loading={<LoadingScreen height={300} />}
      query={drawings}
      topPadding={100}
    >
      {(pages) => (
        <View style={styles.list}>
          {getGroups(pages).map(({ entries, title }) => (
            <View key={title}>
              <Text accessibilityRole="header" fontSize={23} style={styles.title} type="georgia-3xl">
                {i18n.string(title)}
              </Text>
              {entries.map((drawing, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a drawing may have been entered twice.
                <MyDrawingCard drawing={drawing} key={`${drawing.id} ${index}`} />
              ))}
            </View>
          ))}
          <ShowMore
            handleShowMorePress={fetchNextPage}
            hasNextPage={hasNextPage}
            isFetchingNextPage={drawings.isLoadingAllPages || drawings.isFetchingNextPage}
          />
        </View>
      )}
    </QueryContent>
  );
}

function DrawingsEmpty({ toLiveTab }: { toLiveTab: () => void }) {
  const { styles } = useStyles(stylesFactory);
  const { screenHeight } = useScreenDimensions();
  return (
    <View style={[styles.empty, { minHeight: screenHeight - 348 }]}>
      <Image resizeMode="contain" source={assetsImages.drawing.emptyFootwear} style={styles.image} />
      <Text fontSize={12} textAlign="center">
        {i18n.string(keys.drawing.emptyMyDrawingDesc)}
      </Text>
      <CTAButton
        handleOnPress={toLiveTab}
        style={styles.button}
        text={i18n.string(keys.drawing.viewLiveDrawings)}
      />
    </View>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  list: { borderColor: separatorPrimary, borderTopWidth: 1, gap: 30, paddingBottom: 20 },
  title: { padding: 20 },
  empty: { justifyContent: 'center', paddingHorizontal: 20 },
  image: { alignSelf: 'center', height: 80, marginBottom: 20, width: 160 },
  button: { marginTop: 40 },
}));
