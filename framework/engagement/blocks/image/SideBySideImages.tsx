import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { onlyBlocks } from '@framework/engagement/blocks/registry';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

export const imageBlocks = onlyBlocks('Image', 'ImageWithOverlay');

/** Images in rows of two. */
export const SideBySideImages = defineBlock(
  { items: blocks, containerStyle: readBoxStyle },
  memo(function SideBySideImages(props) {
    const { cardContainerStyle, containerStyle, items = [], reportsClicks } = props;
    const { width } = useWindowDimensions();
    const insets = getHorizontalInsets(containerStyle, cardContainerStyle);
    const half = (width - insets) / 2;
    return (
      <View style={containerStyle}>
        <View style={styles.row}>
          {items.map((item, index) => {
            const image = renderBlock(imageBlocks, item, (_, { parentWidth = half }) => ({
              parentWidth,
              reportsClicks,
            }));
            return (
              image && (
                // biome-ignore lint/suspicious/noArrayIndexKey: images may lack ids, and are never reordered.
                <View key={index} style={styles.half}>
                  {image}
                </View>
              )
            );
          })}
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({ half: { width: '50%' }, row: { flexDirection: 'row', flexWrap: 'wrap' } });
