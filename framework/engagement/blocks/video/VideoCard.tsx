import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { cardFields, useCard } from '@framework/engagement/blocks/card/useCard';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { VideoBlock } from './VideoBlock';

/** A video, a text, and a button that represent a post. */
export const VideoCard = defineBlock(
  { ...cardFields, contents: fieldsOf({ Video: VideoBlock.read, Text: TextBlock.read, CTA: CTABlock.read }) },
  memo(function VideoCard({ contents, ...record }) {
    return (
      <PressableBlocks {...useCard(record)} style={record.containerStyle}>
        <VideoBlock {...contents?.Video} outerContainerStyle={record.containerStyle} />
        <TextBlock {...contents?.Text} />
        <CTABlock {...contents?.CTA} />
      </PressableBlocks>
    );
  }),
);
