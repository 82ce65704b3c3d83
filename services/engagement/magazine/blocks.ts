import { localSettings, WEBSITE_HOST } from '@config/local';
import type { BilingualText } from '../bilingual';
import type { Block } from '../post';
import { PRODUCT_SERVICE } from '../products';
import { fitted } from './images';
import {
  backArrowStyle,
  black,
  blockPadding,
  buttons,
  cream,
  gray,
  horizontalPadding,
  textStyles,
} from './styles';

/* Builds the blocks of the magazine's posts. */

type Image = { uri: string };

/** Joins the last two words with a non-breaking space, so that no word is alone on the last line. */
const joinLastWords = ({ en, ja }: BilingualText): BilingualText => ({
  en: en.replace(/ (\S+)$/, '\u00a0$1'),
  ja,
});

export const text = (
  content: BilingualText,
  variant: keyof typeof textStyles = 'body',
  containerStyle: object = blockPadding,
): Block => ({
  private_type: 'Text',
  text: joinLastWords(content),
  textStyle: textStyles[variant],
  containerStyle,
});

export const image = (source: Image, ratio = 1, altText?: BilingualText): Block => ({
  private_type: 'Image',
  source: fitted(source, ratio),
  altText,
  // The background is visible until the image has loaded.
  imageStyle: { backgroundColor: cream },
  useRatio: true,
  ratio,
});

export const deepLink = (path: string) => ({ type: 'deep-link', value: path });

/** A story that opens from a post. */
export const storyWithoutHeader = (...blocks: readonly Block[]) => ({
  private_type: 'story',
  backArrowPosition: backArrowStyle,
  private_blocks: [...blocks, { private_type: 'Divider', options: { color: 'transparent', thickness: 48 } }],
});

/** A story that begins with an image and a title. */
export const story = (picture: Image, title: BilingualText, ...blocks: readonly Block[]) =>
  storyWithoutHeader(
    image(picture),
    text(title, 'title', { ...horizontalPadding, paddingBottom: 8, paddingTop: 28 }),
    ...blocks,
  );

export type Target = { story?: ReturnType<typeof story>; path?: string };

/** A post in the feed. Without a story or a path, only the blocks inside it can be pressed. */
export const card = ({ path, story: linkedStory }: Target, ...blocks: readonly Block[]): Block => ({
  private_type: 'Card',
  plainCard: !linkedStory && !path,
  story: linkedStory,
  actions: linkedStory ? { type: 'story' } : path && deepLink(path),
  containerStyle: { paddingBottom: 48 },
  private_blocks: blocks,
});

/** The image of a card. Without its link, a press would enlarge it instead of opening the card. */
export const cover = (source: Image, ratio = 1): Block => ({
  ...image(source, ratio),
  containerStyle: horizontalPadding,
  link: '/discover',
});

/** An image with its own link, whose target screen readers announce. */
export const linkedImage = (source: Image, label: BilingualText, path: string, ratio = 1): Block => ({
  ...cover(source, ratio),
  altText: label,
  link: path,
});

export const head = (eyebrow: BilingualText, title: BilingualText, description?: BilingualText): Block[] => [
  text(eyebrow, 'eyebrow', { ...horizontalPadding, paddingTop: 18 }),
  text(title, 'heading', { ...horizontalPadding, paddingTop: 6 }),
  ...(description ? [text(description, 'small', { ...horizontalPadding, paddingTop: 6 })] : []),
];

export const button = (
  content: BilingualText,
  path: string,
  variant: keyof typeof buttons = 'dark',
): Block => ({
  private_type: 'CTA',
  text: content,
  ...buttons[variant],
  containerStyle: { ...blockPadding, justifyContent: 'flex-start' },
  actions: deepLink(path),
});

/** The settings of a carousel in which a part of the next slide is visible. */
export const carouselSettings = (itemWidthPercent: number) => ({
  containerStyle: { ...horizontalPadding, paddingTop: 18 },
  options: {
    activeSlideAlignment: 'start',
    inactiveSlideOpacity: 1,
    inactiveSlideScale: 1,
    itemHorizontalPaddingPercent: 12,
    itemWidthPercent,
    textPadding: { paddingTop: 10 },
  },
});

export const paginationDots = {
  dotColor: black,
  dotSize: 6,
  dotSpacing: 4,
  inactiveDotColor: gray,
  inactiveDotOpacity: 0.4,
  inactiveDotScale: 1,
  position: 'default',
  positionOffset: 4,
};

/** Products in a carousel or in two columns. Their names and prices come from the shop. */
export const productList = (kind: 'GridWall' | 'ProductCarousel', ...handles: readonly string[]): Block => ({
  private_type: kind,
  baseUrl: PRODUCT_SERVICE,
  deepLinkUrl: `https://${WEBSITE_HOST}/products/`,
  items: handles.map((productId) => ({ productId })),
  titleStyle: textStyles.product,
  priceStyle: textStyles.product,
  containerStyle: { ...horizontalPadding, paddingTop: 18 },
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
export const publishedPage = (screenId: BilingualText | string): Block => ({
  private_type: 'CreateContent',
  options: { appId, screenId },
});

/** The row at the end of a story with its like and share buttons. */
export const likeAndShare = (id: string): Block => ({
  private_type: 'ComponentRow',
  containerStyle: blockPadding,
  options: { horizontalAlignment: 'left', verticalAlignment: 'center' },
  items: [
    {
      private_type: 'InteractiveLike',
      likeData: { segmentationKey: `likes-${id}` },
      styles: {
        imageStylesDefault: { tintColor: black, width: 10 },
        imageStylesSelected: { tintColor: '#a64b2e' },
      },
    },
    {
      private_type: 'InteractiveShare',
      sharedUrl: `https://${WEBSITE_HOST}/discover/${id}`,
      styles: {
        imageStylesDefault: { tintColor: black, width: 10 },
        outerContainerStyles: { paddingLeft: 16 },
      },
    },
  ],
});
