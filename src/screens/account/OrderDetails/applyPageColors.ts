import type { EngagementBlock } from '@framework/engagement/records';
import { isObject } from '@framework/guards/isObject';
import type { Palette } from '@/theme/palettes';

type Fields = Record<string, unknown>;

/** Returns a copy of a record with one field changed. A record without that field is returned as it is. */
const updateField = (record: Fields, name: string, update: (value: unknown) => unknown): Fields =>
  name in record ? { ...record, [name]: update(record[name]) } : record;

const updateEach = (update: (entry: Fields) => Fields) => (list: unknown) =>
  Array.isArray(list) ? list.map((entry) => (isObject(entry) ? update(entry) : entry)) : list;

const withColors = (style: unknown, colors: Fields): Fields => ({ ...(isObject(style) && style), ...colors });

/**
 * Applies the page's colors to the feed's category carousels: to their background, and to the text below their images.
 */
export function applyPageColors(posts: readonly EngagementBlock[], palette: Palette): EngagementBlock[] {
  const colorText = (text: Fields) => ({
    ...text,
    textStyle: withColors(text.textStyle, { color: palette.textPrimary }),
  });
  const colorSlide = (slide: Fields) =>
    updateField(slide, 'textBelowImage', (textBelowImage) =>
      isObject(textBelowImage) ? updateField(textBelowImage, 'items', updateEach(colorText)) : textBelowImage,
    );
  const colorBlocks = updateEach((block) => updateField(block, 'items', updateEach(colorSlide)));
  return posts.map((post) =>
    post.name?.includes('Category Image Carousel')
      ? {
          ...updateField(post, 'private_blocks', colorBlocks),
          id: post.id,
          containerStyle: withColors(post.containerStyle, {
            backgroundColor: palette.systemBackgroundPrimary,
          }),
        }
      : post,
  );
}
