import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { cardFields, useCard, useStoryCard } from './useCard';

const imageFields = {
  ...cardFields,
  contents: fieldsOf({ Image: ImageBlock.read, Text: TextBlock.read, CTA: CTABlock.read }),
};

/** An image, a text, and a button that represent a post. */
export const ImageCard = defineBlock(
  imageFields,
  memo(function ImageCard({ contents, ...record }) {
    const { containerStyle, reportsClicks } = record;
    return (
      <PressableBlocks {...useCard(record)} style={containerStyle}>
        <ImageBlock {...contents?.Image} outerContainerStyle={containerStyle} reportsClicks={reportsClicks} />
        {contents?.Text && <TextBlock {...contents.Text} />}
        {contents?.CTA && <CTABlock {...contents.CTA} />}
      </PressableBlocks>
    );
  }),
);

/** The image card of the post at the top of a feed. It always opens its story, regardless of its action. */
export const FeaturedTopCard = defineBlock(
  imageFields,
  memo(function FeaturedTopCard({ contents, ...record }) {
    return (
      <PressableBlocks {...useStoryCard(record)} style={record.containerStyle}>
        <ImageBlock {...contents?.Image} />
        {contents?.Text && <TextBlock {...contents.Text} />}
        {contents?.CTA && <CTABlock {...contents.CTA} />}
      </PressableBlocks>
    );
  }),
);
