import {
  ReviewIndicator,
  type ReviewIndicatorProps,
} from '@offered/framework/ui-kit/ReviewIndicator/ReviewIndicator';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ProductRating } from './ProductRating';

export type ProductItemReviewsProps = {
  /** The statistics in this object override the two numbers below, unless they are zero. */
  review?: ProductRating;
  reviewValue?: number;
  reviewCount?: number;
  reviewIndicatorProps?: ReviewIndicatorProps;
  reviewStyle?: StyleProp<ViewStyle>;
  reviewCountStyle?: StyleProp<TextStyle>;
  renderReviews?: () => ReactNode;
};

export function ProductItemReviews({
  renderReviews,
  review,
  reviewCount,
  reviewCountStyle,
  reviewIndicatorProps,
  reviewStyle,
  reviewValue,
  showReviewCount = true,
}: ProductItemReviewsProps & { showReviewCount?: boolean }) {
  if (renderReviews) return renderReviews();
  const rating = review?.statistics?.averageRating || reviewValue;
  const count = review?.statistics?.reviewCount || reviewCount;
  if (!rating) return null;
  return (
    <View style={[styles.row, reviewStyle]}>
      <ReviewIndicator value={rating} {...reviewIndicatorProps} />
      {showReviewCount && count ? <Text style={[styles.count, reviewCountStyle]}>({count})</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', marginBottom: 10 },
  count: { fontSize: 12, lineHeight: 18, marginLeft: 6, marginTop: 2 },
});
