import type { PriceProps } from '@offered/framework/ui-kit/PriceText';
import {
  ReviewIndicator,
  type ReviewIndicatorProps,
} from '@offered/framework/ui-kit/ReviewIndicator/ReviewIndicator';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Price } from '../Price';
import type { ProductRating } from './ProductRating';

type Props = Omit<PriceProps, 'originalPriceFirst'> & {
  brand?: string;
  brandStyle?: StyleProp<TextStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Only the statistics in this object are used. */
  review?: ProductRating;
  reviewIndicatorProps?: ReviewIndicatorProps;
  reviewCountStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The top of a product's page: brand, title, price, and rating. */
export function ProductMetadata({ brand, originalPrice, price, review, title, ...props }: Props) {
  const { averageRating, reviewCount } = review?.statistics ?? {};
  return (
    <View style={props.style}>
      {brand ? <Text style={[styles.line, props.brandStyle]}>{brand}</Text> : null}
      {title ? <Text style={[styles.line, props.titleStyle]}>{title}</Text> : null}
      {(price || originalPrice) && (
        <View style={{ flexDirection: 'row' }}>
          <Price
            originalPrice={originalPrice}
            originalPriceFirst
            originalPriceStyle={[styles.line, styles.original, props.originalPriceStyle]}
            price={price}
            priceStyle={[styles.line, props.priceStyle]}
            salePriceStyle={[{ color: 'red' }, props.salePriceStyle]}
          />
        </View>
      )}
      {review && (
        <View style={styles.reviews}>
          <ReviewIndicator value={averageRating} {...props.reviewIndicatorProps} />
          {typeof reviewCount === 'number' && (
            <Text style={[styles.count, props.reviewCountStyle]}>({reviewCount})</Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 25 },
  original: { marginRight: 10, textDecorationLine: 'line-through' },
  reviews: { alignItems: 'center', flexDirection: 'row' },
  count: { fontSize: 14, marginLeft: 5 },
});
