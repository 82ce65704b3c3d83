import { defineBlock, getLabelProps } from '@framework/engagement/blocks/defineBlock';
import { ImageItem, imageItem, itemTextStyles } from '@framework/engagement/blocks/image/ImageItem';
import { useCarouselContext } from '@framework/engagement/render/contexts';
import { MAX_PARENT_WIDTH } from '@framework/engagement/render/placement';
import { eachOf, type ReadFields, readBoolean } from '@framework/guards/readers';
import { readBoxStyle, readTextStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockCarousel } from './BlockCarousel';
import { carouselFields } from './CarouselRecord';

const counterStyles = { pageCounterStyle: readBoxStyle, pageNumberStyle: readTextStyle };

/** A carousel of images with text. */
export const ImageCarouselBlock = defineBlock(
  {
    ...carouselFields,
    ...counterStyles,
    ...itemTextStyles,
    items: eachOf(imageItem),
    pageCounter: readBoolean,
  },
  memo(function ImageCarouselBlock(record) {
    const { cid, items = [], options = {}, reportsClicks } = record;
    const textStyles = {
      additionalStyle: record.additionalStyle,
      headerStyle: record.headerStyle,
      textStyle: record.textStyle,
    };
    return (
      <View {...getLabelProps(record)} style={MAX_PARENT_WIDTH}>
        <BlockCarousel
          record={record}
          renderSlide={(item) => (
            <ImageItem
              cid={cid}
              item={item}
              textStyles={textStyles}
              options={options}
              reportsClicks={reportsClicks}
              style={styles.slide}
              textsStyle={{ ...styles.texts, backgroundColor: options.backgroundColor }}
            />
          )}
          slides={items}
        >
          {record.pageCounter && <PageCounter {...record} />}
        </BlockCarousel>
      </View>
    );
  }),
);

function PageCounter({ pageCounterStyle, pageNumberStyle }: ReadFields<typeof counterStyles>) {
  const { currentItem, totalItems } = useCarouselContext();
  return (
    <View style={pageCounterStyle}>
      <Text style={[styles.number, pageNumberStyle]}>{`${currentItem} / ${totalItems}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1 },
  // Aligns the text of all slides with the bottom of the tallest one.
  texts: { flexGrow: 1, justifyContent: 'center' },
  number: { color: '#000', fontFamily: 'Arial', fontSize: 17, fontWeight: '500', letterSpacing: 1 },
});
