import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { BlockCarousel } from './BlockCarousel';
import type { CarouselRecord } from './CarouselRecord';
import { CarouselSlide, type SlideRecord } from './CarouselSlide';
import { listSlides, type ViewMoreRecord } from './viewMore';

type Props = CarouselRecord & {
  items?: readonly SlideRecord[];
  viewMore?: ViewMoreRecord;
  /** All slides have the ratio of the first. */
  fixedRatio?: boolean;
};

/** A carousel that stops anywhere, not only at a slide. */
export const ImageCarouselV2 = memo(function ImageCarouselV2(record: Props) {
  const { fixedRatio, items, viewMore } = record;
  return (
    <BlockCarousel
      isFree
      record={record}
      renderSlide={(item, index, { slideWidth }) => (
        <CarouselSlide fixedRatio={Boolean(fixedRatio)} index={index} item={item} width={slideWidth} />
      )}
      slides={listSlides(items, viewMore)}
      totalItems={listRecords(items).length}
    />
  );
});
