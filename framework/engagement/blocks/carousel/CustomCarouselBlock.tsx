import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { onlyBlocks } from '@framework/engagement/blocks/registry';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { memo } from 'react';
import { BlockCarousel } from './BlockCarousel';
import { carouselFields } from './CarouselRecord';

export const customCarouselBlocks = onlyBlocks(
  'Text',
  'IconText',
  'TextBanner',
  'ImageWithOverlay',
  'ImageWithText',
  'Image',
);

/** A carousel of text and images. */
export const CustomCarouselBlock = defineBlock(
  { ...carouselFields, items: blocks },
  memo(function CustomCarouselBlock({ items = [], ...record }) {
    return (
      <BlockCarousel
        record={record}
        renderSlide={(block, _index, { slideWidth }) =>
          renderBlock(customCarouselBlocks, block, (_, fields) => ({ parentWidth: slideWidth, ...fields }))
        }
        slides={items}
      />
    );
  }),
);
