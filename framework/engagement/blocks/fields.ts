import type { EngagementBlock, Story } from '@framework/engagement/records';
import { isObject } from '@framework/guards/isObject';
import { eachOf, fieldsOf, firstOf, number, oneOf, type Reader, text } from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';
import type { ResizeMode } from '@platform/media/resizeMode';
import type { Role, ViewStyle } from 'react-native';

/* Readers for fields that many block types share. */

/** Child blocks, each of which is read when it is rendered. */
export const blocks = eachOf((value) => (isObject(value) ? (value as EngagementBlock) : undefined));

export const role = text as Reader<Role>;

export const resizeMode: Reader<ResizeMode> = oneOf('center contain cover stretch');

/**
 * The style of a box that contains text. A fixed height becomes a minimum height, because the text may need more on a
 * narrow phone or in another language.
 */
export const textBoxStyle: Reader<ViewStyle> = (value) => {
  const style = boxStyle(value);
  if (style?.height === undefined) return style;
  const { height, ...rest } = style;
  return { ...rest, minHeight: height };
};

/** The story that a post opens, which is read when it is rendered. */
export const story: Reader<Story> = (value) => (isObject(value) ? value : undefined);

/** An image from a URL. */
export const imageField = fieldsOf({ uri: text });

/** A text in several languages. */
export const localization = eachOf(fieldsOf({ language: text, value: text }));

/** A video that plays in a modal. */
export const videoField = fieldsOf({
  source: fieldsOf({ src: text }),
  closeIcon: fieldsOf({ color: text, position: text }),
});

/** A URL or a video. */
export const link = firstOf(text, videoField);

/** The type of an action. Null is preserved, because a card's press handler distinguishes it from a missing type. */
const cardActionType: Reader<string | null> = (value) => (value === null ? null : text(value));

const actionFields = {
  value: text,
  link: text,
  name: text,
  id: text,
  tag: text,
  position: number,
  subject: text,
  body: text,
};

/** The action of a press. */
export const action = fieldsOf({ ...actionFields, type: text });

/** The action of a press on a whole card. */
export const cardAction = fieldsOf({ ...actionFields, type: cardActionType });
