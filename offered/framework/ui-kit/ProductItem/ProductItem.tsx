import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { ProductItemBrand, type ProductItemBrandProps } from './ProductItemBrand';
import { ProductItemButton, type ProductItemButtonProps } from './ProductItemButton';
import { ProductItemImage, type ProductItemImageProps } from './ProductItemImage';
import { ProductItemPrice, type ProductItemPriceProps } from './ProductItemPrice';
import { ProductItemPromos, type ProductItemPromosProps } from './ProductItemPromos';
import { ProductItemReviews, type ProductItemReviewsProps } from './ProductItemReviews';
import { ProductItemSwatches, type ProductItemSwatchesProps } from './ProductItemSwatches';
import { ProductItemTitle, type ProductItemTitleProps } from './ProductItemTitle';
import { ProductItemVariant, type ProductItemVariantProps } from './ProductItemVariant';
import { style as styles } from './styles';

type TileElement =
  'Image' | 'VariantText' | 'Swatches' | 'Brand' | 'Title' | 'Price' | 'Reviews' | 'Promos' | 'Button';

export type ProductItemProps = { [Name in TileElement as `hide${Name}`]?: boolean } & ProductItemImageProps &
  ProductItemVariantProps &
  ProductItemSwatchesProps &
  ProductItemBrandProps &
  ProductItemTitleProps &
  ProductItemPriceProps &
  ProductItemReviewsProps &
  ProductItemPromosProps &
  ProductItemButtonProps & {
    /** "horizontal" puts the image beside the other elements. Any other value puts it above them. */
    orientation?: string;
    onPress?: (press: GestureResponderEvent) => void;
    style?: StyleProp<ViewStyle>;
    /** The style of the container of the swatches, brand, title, price, reviews, and promotions. */
    contentStyle?: StyleProp<ViewStyle>;
    /** Rendered after the promotions. */
    extraElement?: ReactNode;
  };

/**
 * Returns the rating that is shown if the review's statistics are missing or zero: that of its summary, even if it is
 * empty. The tile's own numbers are used only without a review.
 */
function getRating({ review, reviewCount, reviewValue }: ProductItemProps) {
  const ratingSource = review?.summary ?? review?.statistics;
  return ratingSource
    ? { reviewCount: ratingSource.reviewCount, reviewValue: ratingSource.averageRating }
    : { reviewCount, reviewValue };
}

/** The tile of a product in a list. Its elements are also separate components. */
export function ProductItem(props: ProductItemProps) {
  const isHorizontal = props.orientation === 'horizontal';
  return (
    <TouchableWithoutFeedback
      accessibilityLabel={props.title}
      accessibilityRole={props.onPress && 'link'}
      focusable={Boolean(props.onPress)}
      onPress={props.onPress}
    >
      <View style={props.style}>
        <View style={isHorizontal && styles.horizontalListContainer}>
          <View style={isHorizontal && styles.horizontalLeft}>
            {!props.hideImage && <ProductItemImage {...props} />}
            {!props.hideVariantText && <ProductItemVariant {...props} />}
          </View>
          <View style={[isHorizontal && styles.horizontalRight, props.contentStyle]}>
            {!props.hideSwatches && <ProductItemSwatches {...props} />}
            {!props.hideBrand && <ProductItemBrand {...props} />}
            {!props.hideTitle && <ProductItemTitle {...props} />}
            {!props.hidePrice && <ProductItemPrice {...props} />}
            {!props.hideReviews && <ProductItemReviews {...props} {...getRating(props)} />}
            {!props.hidePromos && <ProductItemPromos {...props} />}
            {props.extraElement}
          </View>
        </View>
        {!props.hideButton && <ProductItemButton {...props} />}
      </View>
    </TouchableWithoutFeedback>
  );
}
