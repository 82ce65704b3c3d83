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
  /** Win over all else that an item gets. */
  reviewItemProps?: ReviewItemProps;
};

export const ReviewsList = ({ reviews, reviewItemProps, reviewStyle, ...props }: Props) => (
  <ScrollView style={{ flexBasis: 'auto' }}>
    {reviews.map((review, index) => (
      <ReviewItem
        // biome-ignore lint/suspicious/noArrayIndexKey: a review has nothing else to be known by.
        key={index}
        {...review}
        {...reviewStyle}
        // Also those that the list was not given: a record has no say in them.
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
