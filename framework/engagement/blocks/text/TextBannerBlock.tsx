import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { View } from 'react-native';
import { TextBlock } from './TextBlock';

/** A text with a button below it and an optional short text above it. */
export const TextBannerBlock = defineBlock(
  {
    contents: fieldsOf({ Eyebrow: TextBlock.read, Text: TextBlock.read, CTA: CTABlock.read }),
  },
  memo(function TextBannerBlock({ containerStyle, contents = {} }) {
    const { CTA, Eyebrow, Text } = contents;
    return (
      <View style={containerStyle}>
        {Eyebrow?.enabled && <TextBlock {...Eyebrow} />}
        <TextBlock {...Text} />
        <CTABlock {...CTA} />
      </View>
    );
  }),
);
