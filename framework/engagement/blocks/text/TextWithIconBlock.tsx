import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { fieldsOf } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconImage, icon } from './IconImage';
import { TextBlock } from './TextBlock';

/** A title and a line below it, beside a small image. */
export const TextWithIconBlock = defineBlock(
  {
    contents: fieldsOf({ Image: icon, Title: TextBlock.read, Subtitle: TextBlock.read }),
  },
  memo(function TextWithIconBlock({ containerStyle, contents = {} }) {
    return (
      <View style={[styles.row, containerStyle]}>
        {contents.Image && <IconImage icon={contents.Image} />}
        <View style={styles.texts}>
          <TextBlock {...contents.Title} />
          <TextBlock {...contents.Subtitle} />
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, texts: REMAINING_WIDTH });
