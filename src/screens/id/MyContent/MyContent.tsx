import { View } from 'react-native';
import { exclusiveContentQuery } from '@/backend/loyalty/queries/offers';
import type { ExclusiveContentCustomerOffer } from '@/backend/loyalty/queries/offers.generated';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { createStyles, useStyles } from '@/theme/styles';

/** The videos, pages and images that the member has unlocked. */
export default function MyContent() {
  const contents = useDefinedPagedQuery(exclusiveContentQuery());
  useFetchAllPages(contents);
  const { screenHeight } = useScreenDimensions();
  const refresh = useThrottledRefresh(contents.refetch, 10 * ONE_SECOND_IN_MS);
  return (
    <MemberPage onRefresh={refresh} title={i18n.string(keys.id.content.title)}>
      {/* Centers the spinner and the error message, unlike the list's own. */}
      <QueryContent query={contents}>
        {() => (
          <ShowMoreList
            emptyMessageKey={keys.id.content.emptyDescription}
            query={{
              ...contents,
              isFetchingNextPage: contents.isLoadingAllPages || contents.isFetchingNextPage,
            }}
            style={{ minHeight: screenHeight - 264 }}
          >
            {(items) => <ContentList contents={items} />}
          </ShowMoreList>
        )}
      </QueryContent>
    </MemberPage>
  );
}

function ContentList({ contents }: { contents: readonly ExclusiveContentCustomerOffer[] }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.list}>
      {contents.map((content) => (
        <ContentRow content={content} key={content.id} />
      ))}
    </View>
  );
}

function ContentRow({ content }: { content: ExclusiveContentCustomerOffer }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const offer = content.offer?.__typename === 'ExclusiveContent' ? content.offer : undefined;
  return (
    <Pressable
      accessibilityLabel={offer?.title ?? undefined}
      accessibilityRole="button"
      details={[offer?.description]}
      onPress={() => open(`/id/exclusiveContent/${content.id}`)}
      style={styles.row}
    >
      <MediaComponent
        imageWidth={IMAGE_SIZE}
        paused
        style={styles.image}
        url={offer?.thumbnailUrl ?? undefined}
      />
      <View style={styles.textContainer}>
        <Text type="georgia-md">{offer?.title}</Text>
        <Text color={palette.textSecondary} letterSpacing={1} lineHeight={15} type="georgia-2xs">
          {offer?.description}
        </Text>
      </View>
      <RightCaretIcon color={palette.iconPrimary} height={14} width={8} />
    </Pressable>
  );
}

const IMAGE_SIZE = 129;

const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundSecondary }) => ({
  list: { borderColor: separatorPrimary, borderTopWidth: 0.5, marginTop: 20 },
  row: {
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    gap: 20,
    paddingRight: 20,
  },
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundSecondary, height: IMAGE_SIZE, width: IMAGE_SIZE },
  textContainer: { flex: 1, gap: 8, paddingVertical: 12 },
}));
