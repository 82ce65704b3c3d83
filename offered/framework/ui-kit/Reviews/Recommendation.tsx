import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { RecommendationDisplayTypes } from './RecommendationDisplayTypes';
import { imageWithText, reviewItem as sharedStyles } from './styles';

const { Always, NegativeOnly, PositiveOnly } = RecommendationDisplayTypes;
const labelKeys = translationKeys.tarvik.reviews;

export type RecommendationProps = {
  isRecommended?: boolean;
  /** By default, all recommendations are shown. */
  showRecommendations?: RecommendationDisplayTypes;
  recommendedImage?: ImageSourcePropType;
  rowStyle?: StyleProp<ViewStyle>;
  recommendedRowStyle?: StyleProp<ViewStyle>;
  recommendedStyle?: StyleProp<TextStyle>;
  recommendedImageBoxStyle?: StyleProp<ViewStyle>;
  recommendedImageStyle?: StyleProp<ImageStyle>;
};

/** Shows whether a reviewer recommends the product. */
export function Recommendation({
  isRecommended,
  recommendedImage,
  showRecommendations = Always,
  ...styles
}: RecommendationProps) {
  if (typeof isRecommended !== 'boolean') return null;
  if (![Always, isRecommended ? PositiveOnly : NegativeOnly].includes(showRecommendations)) return null;
  return (
    <View style={[sharedStyles.row, imageWithText.row, styles.rowStyle, styles.recommendedRowStyle]}>
      {recommendedImage && (
        <View style={styles.recommendedImageBoxStyle}>
          <Image source={recommendedImage} style={styles.recommendedImageStyle} />
        </View>
      )}
      <Text style={[sharedStyles.recommended, imageWithText.text, styles.recommendedStyle]}>
        {kitI18n.string(isRecommended ? labelKeys.recommended : labelKeys.notRecommended)}
      </Text>
    </View>
  );
}
