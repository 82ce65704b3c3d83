import { ScrollView } from 'react-native';
import { ReviewItem, type ReviewItemProps, type ReviewItemStyleProps } from './ReviewItem';
import type { ReviewRecord } from './ReviewRecord';

type Props = Pick<
  ReviewItemProps,
  | 'moreTextProps'
  | 'onHelpful'
  | 'onNotHelpful'
  | 'recommendedImage'
  | 'reviewIndicatorProps'
  | 'verifiedImage'
> & {
  reviews: readonly ReviewRecord[];
  reviewStyle?: ReviewItemStyleProps;
  /** Override all other props of an item. */
  reviewItemProps?: ReviewItemProps;
};

export const ReviewsList = ({ reviews, reviewItemProps, reviewStyle, ...props }: Props) => (
  <ScrollView style={{ flexBasis: 'auto' }}>
    {reviews.map((review, index) => (
      <ReviewItem
        // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no ids.
        key={index}
        {...review}
        {...reviewStyle}
        // These props are always set, even to undefined, so that a review's data cannot set them.
        moreTextProps={props.moreTextProps}
        onHelpful={props.onHelpful}
        onNotHelpful={props.onNotHelpful}
        recommendedImage={props.recommendedImage}
        reviewIndicatorProps={props.reviewIndicatorProps}
        verifiedImage={props.verifiedImage}
        {...reviewItemProps}
      />
    ))}
  </ScrollView>
);
