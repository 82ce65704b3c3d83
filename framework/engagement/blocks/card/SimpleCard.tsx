import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { ShareBlock } from '@framework/engagement/blocks/action/ShareBlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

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
