import type { FeedPost } from '@framework/engagement/records';
import { isObject } from '@framework/guards/isObject';
import type { Palette } from '@/theme/palettes';

type Fields = Record<string, unknown>;

/** Returns a copy of a record with one field changed. A record without that field is returned as it is. */
const change = (record: Fields, name: string, to: (value: unknown) => unknown): Fields =>
  name in record ? { ...record, [name]: to(record[name]) } : record;

const changeEach = (to: (entry: Fields) => Fields) => (list: unknown) =>
  Array.isArray(list) ? list.map((entry) => (isObject(entry) ? to(entry) : entry)) : list;

const paint = (style: unknown, colors: Fields): Fields => ({ ...(isObject(style) && style), ...colors });

/**
 * Applies the page's colors to the feed's category carousels: to their background, and to the texts below their images.
 */
export function matchPage(posts: readonly FeedPost[], palette: Palette): FeedPost[] {
  const paintText = (text: Fields) => ({
    ...text,
    textStyle: paint(text.textStyle, { color: palette.textPrimary }),
  });
  const paintSlide = (slide: Fields) =>
    change(slide, 'textBelowImage', (below) =>
      isObject(below) ? change(below, 'items', changeEach(paintText)) : below,
    );
  const paintBlocks = changeEach((block) => change(block, 'items', changeEach(paintSlide)));
  return posts.map((post) =>
    post.name?.includes('Category Image Carousel')
      ? {
          ...change(post, 'private_blocks', paintBlocks),
          id: post.id,
          containerStyle: paint(post.containerStyle, { backgroundColor: palette.systemBackgroundPrimary }),
        }
      : post,
  );
}
