import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import type { CardRecord } from '@framework/engagement/blocks/card/CardRecord';
import { PressableCard } from '@framework/engagement/blocks/card/PressableCard';
import { useCard } from '@framework/engagement/blocks/card/useCard';
import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { memo } from 'react';
import { VideoBlock, type VideoRecord } from './VideoBlock';

type Props = CardRecord & { contents?: { Video?: VideoRecord; Text?: TextRecord; CTA?: CTARecord } };

/** A film, a text and a button, which stand for a post. */
export const VideoCard = memo(function VideoCard({ contents, ...record }: Props) {
  return (
    <PressableCard {...useCard(record)} style={record.containerStyle}>
      <VideoBlock {...contents?.Video} outerContainerStyle={record.containerStyle} />
      <TextBlock {...contents?.Text} />
      <CTABlock {...contents?.CTA} />
    </PressableCard>
  );
});
