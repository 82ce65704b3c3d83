import { BlockCarousel } from '@framework/engagement/blocks/carousel/BlockCarousel';
import { carouselFields } from '@framework/engagement/blocks/carousel/CarouselRecord';
import { CarouselSlide } from '@framework/engagement/blocks/carousel/CarouselSlide';
import { addViewMoreSlide, viewMore } from '@framework/engagement/blocks/carousel/viewMore';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import type { VideoLink } from '@framework/engagement/render/contexts';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { readBoolean } from '@framework/guards/readers';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { memo, use, useState } from 'react';
import { VideoModal } from './VideoModal';

/** A carousel whose videos open in full screen. */
export const VideoCarousel = defineBlock(
  {
    ...carouselFields,
    items: blocks,
    viewMore,
    /** Doesn't interrupt the music that the shopper is listening to. */
    disableFocus: readBoolean,
  },
  memo(function VideoCarousel(record) {
    const { disableFocus, items, viewMore } = record;
    const [video, setVideo] = useState<VideoLink>();
    // A link may open another screen in the meantime, which the video must not cover.
    if (video && !use(InViewContext)) setVideo(undefined);
    return (
      <>
        <VideoModal close={() => setVideo(undefined)} mixWithOthers={disableFocus ?? true} video={video} />
        <BlockCarousel
          record={record}
          renderSlide={(item, index, { slideWidth }) => (
            <CarouselSlide index={index} item={item} openModal={setVideo} width={slideWidth} />
          )}
          slides={addViewMoreSlide(items, viewMore)}
          totalItems={filterObjects(items).length}
        />
      </>
    );
  }),
);
