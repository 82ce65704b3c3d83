import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import type { ListingSectionProps } from './ListingSectionProps';
import { PageLoading } from './PageLoading';
import { ProductIndexStyles } from './ProductIndexStyles';
import { hasMorePages } from './pages';

/** The end of a product listing, where the shopper loads further products. */
export function ListingFooter({ listing, props, record }: ListingSectionProps) {
  const hasMore = hasMorePages(record);
  if (listing.state === 'loading-page') return <PageLoading props={props} />;
  if (props.renderLoadMore) return props.renderLoadMore(listing.loadMore, hasMore);
  // A gap between the last products and the edge of the list.
  if (!hasMore) return <View style={{ height: 10 }} />;
  return (
    <View style={ProductIndexStyles.footer}>
      <Pressable
        accessibilityRole="button"
        onPress={listing.loadMore}
        style={[ProductIndexStyles.loadMoreButton, props.loadMoreButtonStyle]}
      >
        <Text style={props.loadMoreButtonTextStyle}>
          {kitI18n.string(translationKeys.tarvik.productIndex.loadMore)}
        </Text>
      </Pressable>
    </View>
  );
}
