import type { TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { toNumber } from '@framework/engagement/render/insets';
import { listRecords } from '@framework/engagement/service/listRecords';
import type { SlideRecord } from './CarouselSlide';

/** The last slide of a carousel, a text that leads to more. */
export type ViewMoreRecord = TextRecord & { enabled?: boolean };

export function listSlides(items?: readonly SlideRecord[], viewMore?: ViewMoreRecord) {
  const slides = listRecords(items);
  if (viewMore?.enabled !== true) return slides;
  const containerStyle = {
    alignItems: 'center',
    // As high as the first slide's picture.
    aspectRatio: toNumber(slides[0]?.ratio) || 1,
    justifyContent: 'center',
  };
  return [...slides, { private_type: 'Text', containerStyle, ...viewMore }];
}
