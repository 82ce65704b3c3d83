import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { View } from 'react-native';
import { ImageBlock } from './ImageBlock';

/** An image with a text below it. */
export const ImageWithTextBlock = defineBlock(
  { contents: fieldsOf({ Image: ImageBlock.read, Text: TextBlock.read }) },
  memo(function ImageWithTextBlock({
    accessibilityLabel,
    accessibilityRole,
    cardContainerStyle,
    containerStyle,
    contents,
    parentWidth,
  }) {
    return (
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
  }),
);
