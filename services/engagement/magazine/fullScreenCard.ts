/*
 * Turns a page's media, four texts and a target into one block: media in the background, and at
 * the bottom a transparent image that carries the texts and a button. One action is worked out
 * first and given to both the card and its button, so the two lead to the same place.
 */
import type { BilingualText } from '../bilingual';
import type { Block } from '../post';
import { deepLink, type Target, text } from './blocks';
import { transparentImage } from './images';
import { buttons, cream, SCREEN_PADDING, textStyles } from './styles';

type Page = Target & {
  /** The URL of a video, or of an image as tall as the screen. */
  media: string;
  /**
   * When left out, `media` is treated as an image.
   */
  isVideo?: boolean;
  eyebrow: BilingualText;
  title: BilingualText;
  text: BilingualText;
  button: BilingualText;
};

/** A full-screen post. Its text is at the bottom, above the tab bar. */
export function fullScreenCard({ isVideo, media, path, story, ...labels }: Page): Block {
  // A story wins over a path. With neither, the action is undefined and the button has nowhere to
  // lead.
  const actions = story ? { type: 'story' } : path && deepLink(path);
  const items = [
    { ...text(labels.eyebrow), containerStyle: {}, textStyle: { ...textStyles.eyebrow, color: cream } },
    text(labels.title, 'hero', { paddingTop: 8 }),
    {
      ...text(labels.text),
      containerStyle: { paddingTop: 10 },
      textStyle: { ...textStyles.body, color: cream },
    },
    {
      private_type: 'CTA',
      text: labels.button,
      ...buttons.light,
      containerStyle: { justifyContent: 'flex-start', paddingTop: 20 },
      actions,
    },
  ];
  const options = {
    horizontalAlignment: 'left',
    horizontalLeftDistanceFromEdge: SCREEN_PADDING,
    horizontalRightDistanceFromEdge: SCREEN_PADDING,
    verticalAlignment: 'bottom',
    verticalDistanceFromEdge: 24,
  };
  // The texts need an image to lie on; this one is see-through, so the background stays visible.
  const footer = {
    private_type: 'ImageWithOverlay',
    source: transparentImage,
    useRatio: true,
    ratio: 0.95,
    textOverlay: { enabled: true, items, options },
  };
  return {
    private_type: 'StackableCard',
    story,
    actions,
    containers: {
      backgroundContainer: {
        media: {
          type: isVideo ? 'video' : 'image',
          src: media,
          settings: { muted: true, repeat: true },
        },
        style: { backgroundColor: '#17120f' },
      },
      bottomContainer: { private_blocks: [footer], options: { verticalAlignment: 'bottom' } },
    },
  };
}
