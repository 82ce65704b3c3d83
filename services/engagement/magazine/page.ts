/*
 * Turns a few texts and one picture or video into a full-screen card. The media fills the
 * background container, while the texts and the button lie over an image block in the bottom
 * container. Card and button share one action.
 */
import type { Block } from '../post';
import type { Words } from '../words';
import { open, type Target, text } from './blocks';
import { nothing } from './images';
import { buttons, EDGE, paper, type } from './looks';

type Page = Target & {
  /** The URL of a video, or of an image as tall as the screen. */
  media: string;
  /**
   * When left out, the media is shown as an image. The muted and repeat settings are passed either
   * way.
   */
  isVideo?: boolean;
  eyebrow: Words;
  title: Words;
  text: Words;
  button: Words;
};

/** A full-screen post. Its text is at the bottom, above the tab bar. */
export function page({ isVideo, media, path, story, ...labels }: Page): Block {
  // A story wins over a path. With neither, `actions` is undefined for both the card and the
  // button.
  const actions = story ? { type: 'story' } : path && open(path);
  const items = [
    { ...text(labels.eyebrow), containerStyle: {}, textStyle: { ...type.eyebrow, color: paper } },
    text(labels.title, 'hero', { paddingTop: 8 }),
    { ...text(labels.text), containerStyle: { paddingTop: 10 }, textStyle: { ...type.body, color: paper } },
    {
      private_type: 'CTA',
      text: labels.button,
      ...buttons.light,
      containerStyle: { justifyContent: 'flex-start', paddingTop: 20 },
      actions,
    },
  ];
  // `EDGE` gives the side margins here, which is why the items above replace their
  // `containerStyle` with one that has no horizontal padding.
  const options = {
    horizontalAlignment: 'left',
    horizontalLeftDistanceFromEdge: EDGE,
    horizontalRightDistanceFromEdge: EDGE,
    verticalAlignment: 'bottom',
    verticalDistanceFromEdge: 24,
  };
  const footer = {
    private_type: 'ImageWithOverlay',
    source: nothing,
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
