import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { memo } from 'react';
import { BlockCarousel } from './BlockCarousel';
import { carouselFields } from './CarouselRecord';
import { addViewMoreSlide, CarouselSlide, viewMore } from './CarouselSlide';

/** A carousel that can stop between slides. */
export const ImageCarouselV2 = defineBlock(
  { ...carouselFields, items: blocks, viewMore },
  memo(function ImageCarouselV2(record) {
    const { fixedRatio, items = [], viewMore } = record;
    return (
      <BlockCarousel
        hasFreeScroll
        record={record}
        renderSlide={(item, index, { slideWidth }) => (
          <CarouselSlide fixedRatio={Boolean(fixedRatio)} index={index} item={item} width={slideWidth} />
        )}
        slides={addViewMoreSlide(items, viewMore)}
        totalItems={items.length}
      />
    );
  }),
);
