import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import { ImageBlock, type ImageRecord } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { memo, useContext } from 'react';
import type { CardRecord } from './CardRecord';
import { PressableCard } from './PressableCard';
import { useCard } from './useCard';
import { useStoryCard } from './useStoryCard';

type Props = CardRecord & { contents?: { Image?: ImageRecord; Text?: TextRecord; CTA?: CTARecord } };

/** A picture, a text and a button, which stand for a post. */
export const ImageCard = memo(function ImageCard({ contents, ...record }: Props) {
  const { containerStyle, plausibleService } = record;
  return (
    <PressableCard {...useCard(record)} style={containerStyle}>
      <ImageBlock
        {...contents?.Image}
        outerContainerStyle={containerStyle}
        plausibleService={plausibleService}
      />
      <TextBlock {...contents?.Text} />
      <CTABlock {...contents?.CTA} />
    </PressableCard>
  );
});

/** The image card of the post at the top of a feed. It always opens its story, whatever its action is. */
export const FeaturedTopCard = memo(function FeaturedTopCard({ contents, ...record }: Props) {
  const { contentType } = useContext(EngagementContext);
  return (
    <PressableCard {...useStoryCard(record, contentType)} style={record.containerStyle}>
      <ImageBlock {...contents?.Image} />
      <TextBlock {...contents?.Text} />
      <CTABlock {...contents?.CTA} />
    </PressableCard>
  );
});
