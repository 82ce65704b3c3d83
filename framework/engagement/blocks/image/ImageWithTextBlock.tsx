import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { View } from 'react-native';
import { ImageBlock, type ImageRecord } from './ImageBlock';

type Props = Pick<
  ImageRecord,
  'accessibilityLabel' | 'accessibilityRole' | 'cardContainerStyle' | 'containerStyle' | 'parentWidth'
> & { contents?: { Image?: ImageRecord; Text?: TextRecord } };

/** A picture with a text under it. */
export const ImageWithTextBlock = ({
  accessibilityLabel,
  accessibilityRole,
  cardContainerStyle,
  containerStyle,
  contents,
  parentWidth,
}: Props) => (
  <View style={containerStyle}>
    <ImageBlock
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityRole}
      parentWidth={parentWidth}
      {...contents?.Image}
      cardContainerStyle={cardContainerStyle}
      outerContainerStyle={containerStyle}
    />
    <TextBlock {...contents?.Text} />
  </View>
);
