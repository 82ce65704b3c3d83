import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { memo } from 'react';
import { View } from 'react-native';
import { BlockCarousel } from './BlockCarousel';
import { carouselFields } from './CarouselRecord';
import { hasTextBelow, readSlide, renderSlide, TextBelow } from './CarouselSlide';

const PER_COLUMN = 2;

/** Groups the slides into pairs, in order; the last column may have a single slide. */
const toColumns = <T,>(items: readonly T[]): (readonly T[])[] =>
  Array.from({ length: Math.ceil(items.length / PER_COLUMN) }, (_, column) =>
    items.slice(column * PER_COLUMN, (column + 1) * PER_COLUMN),
  );

/** A carousel whose slides are stacked in columns of two. */
export const StackedImageCarousel = defineBlock(
  { ...carouselFields, items: blocks },
  memo(function StackedImageCarousel({ items = [], reportsClicks, ...record }) {
    return (
      <BlockCarousel
        record={record}
        renderSlide={(column, _index, { gap, slideWidth }) => {
          const blockProps = { parentWidth: slideWidth, reportsClicks };
          return (
            <View style={{ rowGap: gap }}>
              {column.map((item, index) => {
                const { textBelowImage } = readSlide(item) ?? {};
                return (
                  // biome-ignore lint/suspicious/noArrayIndexKey: slides may lack ids, and are never reordered.
                  <View key={index}>
                    {renderSlide(item, blockProps)}
                    {hasTextBelow(textBelowImage) && (
                      <TextBelow {...textBelowImage} blockProps={blockProps} />
                    )}
                  </View>
                );
              })}
            </View>
          );
        }}
        slides={toColumns(items)}
      />
    );
  }),
);
