import {
  ReviewIndicator,
  type ReviewIndicatorProps,
} from '@offered/framework/ui-kit/ReviewIndicator/ReviewIndicator';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { tryFormat } from '@offered/framework/ui-kit/tryFormat';
import { Text } from '@platform/media/text';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { reviewsSummary as sharedStyles } from './styles';

type Props = {
  /** The average rating. */
  value: number;
  /** The highest possible rating, shown after the average. `reviewIndicatorProps` sets the number of stars. */
  base?: number;
  /** The number of reviews. */
  count?: number;
  /** The percentage of reviewers who recommend the product. */
  recommend?: number;
  reviewIndicatorProps?: ReviewIndicatorProps;
  reviewIndicatorTitleText?: string;
  /** Replaces the number of reviews. */
  reviewIndicatorSubtitle?: string;
  hideReviewIndicatorSubtitle?: boolean;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  reviewIndicatorRowStyle?: StyleProp<ViewStyle>;
  reviewIndicatorTitleTextStyle?: StyleProp<TextStyle>;
  averageStyle?: StyleProp<TextStyle>;
  countStyle?: StyleProp<TextStyle>;
  recommendStyle?: StyleProp<TextStyle>;
};

const format = (value: number) => kitI18n.number(value, { maximumFractionDigits: 1 });

/** A product's average rating, its number of reviews, and the percentage of reviewers who recommend it. */
export function ReviewsSummary({
  base = 5,
  count,
  hideReviewIndicatorSubtitle = false,
  recommend: recommendPercent,
  reviewIndicatorProps,
  reviewIndicatorSubtitle,
  reviewIndicatorTitleText: titleText,
  value,
  ...styles
}: Props) {
  const average = tryFormat(() => `${format(value)} / ${format(base)}`);
  const subtitle = reviewIndicatorSubtitle || (typeof count === 'number' ? `based on ${count} reviews` : '');
  return (
    <View style={[sharedStyles.container, styles.style]}>
      <View style={[sharedStyles.row, styles.rowStyle, styles.reviewIndicatorRowStyle]}>
        {titleText ? <Text style={styles.reviewIndicatorTitleTextStyle}>{titleText}</Text> : null}
        <ReviewIndicator value={value} {...reviewIndicatorProps} />
        {average && <Text style={[sharedStyles.averageStyle, styles.averageStyle]}>{average}</Text>}
      </View>
      {subtitle && !hideReviewIndicatorSubtitle ? (
        <View style={styles.rowStyle}>
          <Text style={[sharedStyles.countStyle, styles.countStyle]}>{subtitle}</Text>
        </View>
      ) : null}
      {recommendPercent ? (
        <View style={styles.rowStyle}>
          <Text style={[sharedStyles.recommendStyle, styles.recommendStyle]}>
            {kitI18n.string(translationKeys.tarvik.reviews.recommendCount, { recommendPercent })}
          </Text>
        </View>
      ) : null}
    </View>
  );
}
