import type { InfiniteData } from '@tanstack/react-query';
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { Text } from '@/components/ui/Text/Text';
import { i18n } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { type FetchNextPage, ShowMore } from '@/navigation/page/ShowMore';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

type Page<T> = { edges: readonly { node: T | null }[] | null } | null;
type Pages<T> = InfiniteData<Page<T>, unknown>;

type Props<T> = {
  query: ComponentProps<typeof QueryContent<Pages<T> | null | undefined>>['query'] & {
    fetchNextPage: FetchNextPage;
    hasNextPage: boolean;
    isFetchingNextPage: boolean;
  };
  children: (items: readonly T[]) => ReactNode;
  /** The style of the list itself. A message that replaces it keeps the full width. */
  style?: StyleProp<ViewStyle>;
  /** The i18n key of the message for an empty list. */
  emptyMessageKey?: string;
};

/** One of the member's lists, with a button to load more, or a message if it is empty or failed to load. */
export function ShowMoreList<T extends { id: string }>({
  children,
  emptyMessageKey,
  query,
  style,
}: Props<T>) {
  const { fetchNextPage, hasNextPage, isFetchingNextPage } = query;
  const items = infiniteDataToData(query.data ?? undefined, getNodes) ?? [];
  return (
    <QueryContent
      loading={<Loading containerProps={styles.loading} />}
      query={query}
      topPadding={VERTICAL_PADDING}
    >
      {() => (
        <View style={style}>
          {items.length > 0 && children(items)}
          {items.length === 0 && !hasNextPage && emptyMessageKey && (
            <EmptyMessage messageKey={emptyMessageKey} />
          )}
          <ShowMore
            handleShowMorePress={fetchNextPage}
            hasNextPage={hasNextPage}
            isFetchingNextPage={isFetchingNextPage}
          />
        </View>
      )}
    </QueryContent>
  );
}

const EmptyMessage = ({ messageKey }: { messageKey: string }) => (
  <Text lineHeight={24} style={styles.empty} textAlign="center" type="georgia-md">
    {i18n.string(messageKey)}
  </Text>
);

/** The space above a message that replaces a list. */
const VERTICAL_PADDING = 60;

const styles = StyleSheet.create({
  // Centered if the list has a minimum height.
  empty: { marginVertical: 'auto', paddingHorizontal: 40, paddingVertical: VERTICAL_PADDING },
  loading: { paddingVertical: VERTICAL_PADDING },
});
