import { localSettings, WEBSITE_HOST } from '@config/local';
import type { Block } from '../post';
import { PRODUCT_SERVICE } from '../products';
import type { Words } from '../words';
import { fitted } from './images';
import { buttons, disc, ink, paper, quiet, row, sides, type } from './looks';

/* Builds the blocks of the magazine's posts. */

type Image = { uri: string };

/** Joins the last two words with a non-breaking space, so that no word is alone on the last line. */
const joinLastWords = ({ en, ja }: Words): Words => ({ en: en.replace(/ (\S+)$/, '\u00a0$1'), ja });

export const text = (
  content: Words,
  variant: keyof typeof type = 'body',
  containerStyle: object = row,
): Block => ({
  private_type: 'Text',
  text: joinLastWords(content),
  textStyle: type[variant],
  containerStyle,
});

export const image = (source: Image, ratio = 1, altText?: Words): Block => ({
  private_type: 'Image',
  source: fitted(source, ratio),
  altText,
  // The background is visible until the image has loaded.
  imageStyle: { backgroundColor: paper },
  useRatio: true,
  ratio,
});

export const open = (path: string) => ({ type: 'deep-link', value: path });

/** A story that opens from a post. */
export const tell = (...blocks: readonly Block[]) => ({
  private_type: 'story',
  backArrowPosition: disc,
  private_blocks: [...blocks, { private_type: 'Divider', options: { color: 'transparent', thickness: 48 } }],
});

/** A story that begins with an image and a title. */
export const story = (picture: Image, title: Words, ...blocks: readonly Block[]) =>
  tell(image(picture), text(title, 'title', { ...sides, paddingBottom: 8, paddingTop: 28 }), ...blocks);

export type Target = { story?: ReturnType<typeof story>; path?: string };

/** A post in the feed. Without a story or a path, only the blocks inside it can be pressed. */
export const card = ({ path, story: linkedStory }: Target, ...blocks: readonly Block[]): Block => ({
  private_type: 'Card',
  plainCard: !linkedStory && !path,
  story: linkedStory,
  actions: linkedStory ? { type: 'story' } : path && open(path),
  containerStyle: { paddingBottom: 48 },
  private_blocks: blocks,
});

/** The image of a card. A press on it opens the card. */
export const cover = (source: Image, ratio = 1): Block => ({
  ...image(source, ratio),
  containerStyle: sides,
  link: '/discover',
});

/** An image with its own link, whose target screen readers announce. */
export const door = (source: Image, label: Words, path: string, ratio = 1): Block => ({
  ...cover(source, ratio),
  altText: label,
  link: path,
});

export const head = (eyebrow: Words, title: Words, description?: Words): Block[] => [
  text(eyebrow, 'eyebrow', { ...sides, paddingTop: 18 }),
  text(title, 'heading', { ...sides, paddingTop: 6 }),
  ...(description ? [text(description, 'small', { ...sides, paddingTop: 6 })] : []),
];

export const button = (content: Words, path: string, variant: keyof typeof buttons = 'dark'): Block => ({
  private_type: 'CTA',
  text: content,
  ...buttons[variant],
  containerStyle: { ...row, justifyContent: 'flex-start' },
  actions: open(path),
});

/** The settings of a carousel in which a part of the next slide is visible. */
export const slides = (itemWidthPercent: number) => ({
  containerStyle: { ...sides, paddingTop: 18 },
  options: {
    activeSlideAlignment: 'start',
    inactiveSlideOpacity: 1,
    inactiveSlideScale: 1,
    itemHorizontalPaddingPercent: 12,
    itemWidthPercent,
    textPadding: { paddingTop: 10 },
  },
});

export const dots = {
  dotColor: ink,
  dotSize: 6,
  dotSpacing: 4,
  inactiveDotColor: quiet,
  inactiveDotOpacity: 0.4,
  inactiveDotScale: 1,
  position: 'default',
  positionOffset: 4,
};

/** Products in a carousel or in two columns. Their names and prices come from the shop. */
export const shelf = (kind: 'GridWall' | 'ProductCarousel', ...handles: readonly string[]): Block => ({
  private_type: kind,
  baseUrl: PRODUCT_SERVICE,
  deepLinkUrl: `https://${WEBSITE_HOST}/products/`,
  items: handles.map((productId) => ({ productId })),
  titleStyle: type.product,
  priceStyle: type.product,
  containerStyle: { ...sides, paddingTop: 18 },
  options: {
    activeSlideAlignment: 'start',
    inactiveSlideOpacity: 1,
    inactiveSlideScale: 1,
    itemHorizontalPaddingPercent: 1.5,
    itemWidthPercent: 60,
    spaceBetweenHorizontal: 12,
    spaceBetweenVertical: 12,
  },
});

const { ENGAGEMENT_APP_ID: appId } = localSettings(0);

/** A page that the retailer's staff have published, by its id. */
export const publishedPage = (screenId: Words | string): Block => ({
  private_type: 'CreateContent',
  options: { appId, screenId },
});

/** The row at the end of a story with its like and share buttons. */
export const likeAndShare = (id: string): Block => ({
  private_type: 'ComponentRow',
  containerStyle: row,
  options: { horizontalAlignment: 'left', verticalAlignment: 'center' },
  items: [
    {
      private_type: 'InteractiveLike',
      likeData: { segmentationKey: `likes-${id}` },
      styles: {
        imageStylesDefault: { tintColor: ink, width: 10 },
        imageStylesSelected: { tintColor: '#a64b2e' },
      },
    },
    {
      private_type: 'InteractiveShare',
      sharedUrl: `https://${WEBSITE_HOST}/discover/${id}`,
      styles: {
        imageStylesDefault: { tintColor: ink, width: 10 },
        outerContainerStyles: { paddingLeft: 16 },
      },
    },
  ],
});
