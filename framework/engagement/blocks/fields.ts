import { isObject } from '@framework/guards/isObject';
import { eachOf, fieldsOf, firstOf, oneOf, type Reader, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import type { ResizeMode } from '@platform/media/resizeMode';
import type { Role, ViewStyle } from 'react-native';
import type { EngagementBlock, Story } from '../records';

/* Readers for fields that many block types share. */

/** Child blocks, each of which is read when it is rendered. */
export const blocks = eachOf((value) => (isObject(value) ? (value as EngagementBlock) : undefined));

export const role = readText as Reader<Role>;

export const resizeMode: Reader<ResizeMode> = oneOf('center contain cover stretch');

/**
 * The style of a box that contains text. A fixed height becomes a minimum height, because the text may need more on a
 * narrow phone or in another language.
 */
export const textBoxStyle: Reader<ViewStyle> = (value) => {
  const style = readBoxStyle(value);
  if (style?.height === undefined) return style;
  const { height, ...rest } = style;
  return { ...rest, minHeight: height };
};

/** The story that a post opens, which is read when it is rendered. */
export const story: Reader<Story> = (value) => (isObject(value) ? value : undefined);

/** An image from a URL. */
export const imageField = fieldsOf({ uri: readText });

/** A text in several languages. */
export const localization = eachOf(fieldsOf({ language: readText, value: readText }));

/** A video that plays in a modal. */
export const videoField = fieldsOf({
  source: fieldsOf({ src: readText }),
  closeIcon: fieldsOf({ color: readText, position: readText }),
});

/** A URL or a video. */
export const link = firstOf(readText, videoField);

/** The type of an action. Null is preserved, because a card's press handler distinguishes it from a missing type. */
const cardActionType: Reader<string | null> = (value) => (value === null ? null : readText(value));

const actionFields = {
  value: readText,
  link: readText,
  name: readText,
  id: readText,
  tag: readText,
  subject: readText,
  body: readText,
};

/** The action of a press. */
export const action = fieldsOf({ ...actionFields, type: readText });

/** The action of a press on a whole card. */
export const cardAction = fieldsOf({ ...actionFields, type: cardActionType });
