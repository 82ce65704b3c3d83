import type { ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { MoreText, type MoreTextProps } from '@offered/framework/ui-kit/MoreText/MoreText';
import {
  ReviewIndicator,
  type ReviewIndicatorProps,
} from '@offered/framework/ui-kit/ReviewIndicator/ReviewIndicator';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { describeAuthor } from './describeAuthor';
import { HelpfulButtons } from './HelpfulButtons';
import { Recommendation, type RecommendationProps } from './Recommendation';
import type { ReviewRecord, SyndicationSource } from './ReviewRecord';
import { SyndicationIndicator } from './SyndicationIndicator';
import { imageWithText, reviewItem as styles } from './styles';

export type ReviewItemStyleProps = Pick<
  RecommendationProps,
  | 'recommendedImageBoxStyle'
  | 'recommendedImageStyle'
  | 'recommendedRowStyle'
  | 'recommendedStyle'
  | 'rowStyle'
> & {
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  userStyle?: StyleProp<TextStyle>;
  verifiedRowStyle?: StyleProp<ViewStyle>;
  verifiedStyle?: StyleProp<TextStyle>;
  verifiedImageStyle?: StyleProp<ImageStyle>;
  helpfulStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  moreTextStyle?: StyleProp<TextStyle>;
  syndicatedLabelStyle?: StyleProp<TextStyle>;
};

export type ReviewItemProps = ReviewRecord &
  ReviewItemStyleProps &
  Pick<RecommendationProps, 'recommendedImage' | 'showRecommendations'> & {
    /** Shows the site where the review was first posted, if it comes from another one. */
    indicateSyndicated?: boolean;
    renderSyndicatedIndicator?: (source: SyndicationSource) => ReactNode;
    /** The two buttons are rendered only if both handlers are set. The handlers receive the item's props. */
    onHelpful?: (review: ReviewItemProps) => void;
    onNotHelpful?: (review: ReviewItemProps) => void;
    verifiedImage?: ImageSourcePropType;
    reviewIndicatorProps?: ReviewIndicatorProps;
    moreTextProps?: Partial<MoreTextProps>;
    /** Props for both buttons. */
    buttonProps?: ButtonProps;
  };

const labelKeys = translationKeys.tarvik.reviews;

/** One customer's review of a product. */
export function ReviewItem(props: ReviewItemProps) {
  const { created, feedback, onHelpful, onNotHelpful, syndicationSource, text, title, user } = props;
  const row = [styles.row, props.rowStyle];
  const count = feedback?.positive;
  const source =
    props.indicateSyndicated && props.isSyndicated && syndicationSource?.LogoImageUrl
      ? syndicationSource
      : undefined;
  return (
    <View style={[styles.container, props.style]}>
      <View style={row}>
        <ReviewIndicator style={styles.indicator} value={props.rating} {...props.reviewIndicatorProps} />
        {title ? <Text style={[styles.title, props.titleStyle]}>{title}</Text> : null}
      </View>
      {user || created ? (
        <View style={row}>
          <Text style={[styles.user, props.userStyle]}>{describeAuthor(props)}</Text>
        </View>
      ) : null}
      {user?.isVerifiedBuyer && (
        <View style={[row, imageWithText.row, { marginBottom: 3 }, props.verifiedRowStyle]}>
          {props.verifiedImage && <Image source={props.verifiedImage} style={props.verifiedImageStyle} />}
          <Text style={[styles.verified, imageWithText.text, props.verifiedStyle]}>
            {kitI18n.string(labelKeys.verified)}
          </Text>
        </View>
      )}
      {text ? (
        <View style={styles.row}>
          <MoreText
            numberOfCharacters={325}
            text={text}
            textMoreLessStyle={props.moreTextStyle}
            {...props.moreTextProps}
          />
        </View>
      ) : null}
      <Recommendation {...props} />
      {count ? (
        <View style={row}>
          <Text style={[styles.helpful, props.helpfulStyle]}>
            {kitI18n.string(labelKeys.helpfulCount, { count })}
          </Text>
        </View>
      ) : null}
      {source &&
        (props.renderSyndicatedIndicator ? (
          props.renderSyndicatedIndicator(source)
        ) : (
          <SyndicationIndicator
            rowStyle={props.rowStyle}
            syndicatedLabelStyle={props.syndicatedLabelStyle}
            syndicationSource={source}
          />
        ))}
      {onHelpful && onNotHelpful && (
        <HelpfulButtons
          buttonProps={props.buttonProps}
          buttonStyle={props.buttonStyle}
          onHelpful={() => onHelpful(props)}
          onNotHelpful={() => onNotHelpful(props)}
          rowStyle={props.rowStyle}
        />
      )}
    </View>
  );
}
