import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { View } from 'react-native';
import { BlockCarousel } from './BlockCarousel';
import type { CarouselRecord } from './CarouselRecord';
import type { SlideRecord } from './CarouselSlide';
import { drawSlide } from './drawSlide';
import { hasTextBelow, TextBelow } from './TextBelow';

type Props = CarouselRecord & { items?: readonly SlideRecord[]; plausibleService?: PlausibleService };

const PER_COLUMN = 2;

/** Groups the slides in twos, in their order; the last column may hold a single one. */
const toColumns = <T,>(items: readonly T[]): (readonly T[])[] =>
  Array.from({ length: Math.ceil(items.length / PER_COLUMN) }, (_, column) =>
    items.slice(column * PER_COLUMN, (column + 1) * PER_COLUMN),
  );

/** A carousel whose slides stand in columns of two. */
export const StackedImageCarousel = memo(function StackedImageCarousel({
  items,
  plausibleService,
  ...record
}: Props) {
  return (
    <BlockCarousel
      record={record}
      renderSlide={(column, _index, { gap, slideWidth }) => {
        const given = { parentWidth: slideWidth, plausibleService };
        return (
          <View style={{ rowGap: gap }}>
            {column.map((item, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: slides may lack names, and never change places.
              <View key={place}>
                {drawSlide(item, { ...given, isCarouselItem: true })}
                {hasTextBelow(item.textBelowImage) && <TextBelow {...item.textBelowImage} given={given} />}
              </View>
            ))}
          </View>
        );
      }}
      slides={toColumns(listRecords(items))}
    />
  );
});
