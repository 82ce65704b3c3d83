import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { ShareBlock } from '@framework/engagement/blocks/action/ShareBlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { VideoBlock } from '@framework/engagement/blocks/video/VideoBlock';
import { cardFields, useCard, useStoryCard } from '@framework/engagement/render/presses';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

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

/** A message with its author's image and name, and buttons to share it and to follow its link. */
export const SimpleCard = defineBlock(
  {
    contents: fieldsOf({
      Avatar: ImageBlock.read,
      Username: TextBlock.read,
      Date: TextBlock.read,
      Text: TextBlock.read,
      Image: ImageBlock.read,
      Share: ShareBlock.read,
      CTA: CTABlock.read,
    }),
  },
  memo(function SimpleCard({ containerStyle, contents = {} }) {
    return (
      <View style={containerStyle}>
        <View style={styles.row}>
          <ImageBlock {...contents.Avatar} />
          <View style={styles.author}>
            {contents.Username && <TextBlock {...contents.Username} />}
            {contents.Date && <TextBlock {...contents.Date} />}
          </View>
        </View>
        {contents.Text && <TextBlock {...contents.Text} />}
        <ImageBlock {...contents.Image} />
        <View style={styles.row}>
          {contents.Share && <ShareBlock {...contents.Share} />}
          {contents.CTA && <CTABlock {...contents.CTA} fromComponentRow />}
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  author: { flexShrink: 1, marginLeft: 10 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
