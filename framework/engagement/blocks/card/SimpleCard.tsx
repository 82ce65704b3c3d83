import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import { ShareBlock } from '@framework/engagement/blocks/action/ShareBlock';
import { ImageBlock, type ImageRecord } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = {
  contents?: {
    Avatar?: ImageRecord;
    Username?: TextRecord;
    Date?: TextRecord;
    Text?: TextRecord;
    Image?: ImageRecord;
    Share?: ComponentProps<typeof ShareBlock>;
    CTA?: CTARecord;
  };
  containerStyle?: StyleProp<ViewStyle>;
};

/** A message with its author's picture and name, and buttons to share it and to follow its link. */
export const SimpleCard = ({ containerStyle, contents = {} }: Props) => (
  <View style={containerStyle}>
    <View style={styles.row}>
      <ImageBlock {...contents.Avatar} />
      <View style={styles.author}>
        <TextBlock {...contents.Username} />
        <TextBlock {...contents.Date} />
      </View>
    </View>
    <TextBlock {...contents.Text} />
    <ImageBlock {...contents.Image} />
    <View style={styles.row}>
      <ShareBlock {...contents.Share} />
      <CTABlock {...contents.CTA} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  author: { flexShrink: 1, marginLeft: 10 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
