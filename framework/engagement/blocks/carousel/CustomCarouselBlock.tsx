import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlock } from '@framework/engagement/render/drawBlock';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { BlockCarousel } from './BlockCarousel';
import type { CarouselRecord } from './CarouselRecord';

type Props = CarouselRecord & {
  items?: readonly EngagementBlock[];
  /** The post's id and name. */
  id?: string;
  name?: string;
};

export const customCarouselBlocks = onlyBlocks(
  'Text',
  'IconText',
  'TextBanner',
  'ImageWithOverlay',
  'ImageWithText',
  'Image',
);

/** A carousel of texts and pictures. */
export const CustomCarouselBlock = memo(function CustomCarouselBlock({ id, items, name, ...record }: Props) {
  return (
    <BlockCarousel
      record={record}
      renderSlide={(block, _index, { slideWidth }) =>
        drawBlock(customCarouselBlocks, block, ({ private_blocks, private_type, ...own }) => ({
          id,
          name,
          parentWidth: slideWidth,
          ...own,
        }))
      }
      slides={listRecords(items)}
    />
  );
});
