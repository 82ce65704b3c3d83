import { BlockCarousel } from '@framework/engagement/blocks/carousel/BlockCarousel';
import type { CarouselRecord } from '@framework/engagement/blocks/carousel/CarouselRecord';
import { CarouselSlide, type SlideRecord } from '@framework/engagement/blocks/carousel/CarouselSlide';
import { listSlides, type ViewMoreRecord } from '@framework/engagement/blocks/carousel/viewMore';
import { EngagementContext, type VideoLink } from '@framework/engagement/render/contexts';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo, useContext, useState } from 'react';
import { VideoModal } from './VideoModal';

type Props = CarouselRecord & {
  items?: readonly SlideRecord[];
  viewMore?: ViewMoreRecord;
  /** Lets the music that the shopper listens to go on. */
  disableFocus?: boolean;
};

/** A carousel whose films open over the whole screen. */
export const VideoCarousel = memo(function VideoCarousel(record: Props) {
  const { disableFocus, items, viewMore } = record;
  const { handleVideoModalOpen } = useContext(EngagementContext);
  const [video, setVideo] = useState<VideoLink>();
  return (
    <>
      <VideoModal close={() => setVideo(undefined)} keepsMusic={disableFocus ?? true} video={video} />
      <BlockCarousel
        record={record}
        renderSlide={(item, index, { slideWidth }) => (
          <CarouselSlide
            index={index}
            item={item}
            openModal={handleVideoModalOpen ?? setVideo}
            width={slideWidth}
          />
        )}
        slides={listSlides(items, viewMore)}
        totalItems={listRecords(items).length}
      />
    </>
  );
});
