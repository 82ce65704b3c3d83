/*
 * Builds the two category carousels for the page of an order. `carousel` turns a heading and a
 * list of `Category` tuples into a post, and `slide` turns each tuple into a linked picture with
 * its name below. The heading blocks spread the result of `text` first and then set `textStyle`
 * again: that repeats the usual style with a light color, which the dark page needs. Moving the
 * spread to the end would bring the usual color back.
 */
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import { carouselSettings, image, text } from './blocks';
import { scene } from './images';
import { cream, horizontalPadding, textStyles, white } from './styles';

/* Posts on the page of an order, which is dark. */

type Category = readonly [collection: string, picture: number, name: BilingualText];

/**
 * The collection decides both picture and target: `['candles', 1, …]` shows `scene('candles', 1)`
 * and opens `/shop/pindex/candles`. `map` also passes an index and the list, which this function
 * ignores.
 */
const slide = ([collection, imageNumber, name]: Category) => ({
  ...image(scene(collection, imageNumber)),
  link: `/shop/pindex/${collection}`,
  textBelowImage: { enabled: true, items: [text(name, 'small', { paddingTop: 10 })] },
});

/** A carousel of categories. The app recognizes it by its title, and gives it the page's own colors. */
const carousel = (
  id: string,
  tag: string,
  eyebrow: BilingualText,
  title: BilingualText,
  categories: readonly Category[],
): Post => ({
  id,
  title: bilingual(`${title.en}: Category Image Carousel`, `${title.ja}: Category Image Carousel`),
  tags: [tag],
  content: {
    private_type: 'Card',
    plainCard: true,
    containerStyle: { paddingBottom: 24, paddingTop: 24 },
    private_blocks: [
      { ...text(eyebrow, 'eyebrow', horizontalPadding), textStyle: { ...textStyles.eyebrow, color: cream } },
      {
        ...text(title, 'heading', { ...horizontalPadding, paddingTop: 6 }),
        textStyle: { ...textStyles.heading, color: white },
      },
      {
        private_type: 'ImageCarouselV2',
        ...carouselSettings(58),
        fixedRatio: true,
        items: categories.map(slide),
      },
    ],
  },
});

/**
 * The tag, the second argument, tells apart the two states of the order page. The English title
 * also ends up in the post's title, before the suffix by which the app recognizes the carousel.
 */
export const orderPosts: readonly Post[] = [
  carousel(
    'after-the-order',
    'order-details',
    bilingual('WHILE YOU WAIT', 'お待ちのあいだに'),
    bilingual('Put the kettle on', 'お湯をわかして'),
    [
      ['tableware', 1, bilingual('For the table', '食卓に')],
      ['candles', 1, bilingual('Candles', 'キャンドル')],
      ['books', 1, bilingual('Books', '本')],
    ],
  ),
  carousel(
    'after-the-first-order',
    'order-details_no-recently-viewed',
    bilingual('NEXT', '次は'),
    bilingual('New since you ordered', 'ご注文のあとに届いた新作'),
    [
      ['womens-new-arrivals', 1, bilingual('Women', 'ウィメンズ')],
      ['mens-new-arrivals', 1, bilingual('Men', 'メンズ')],
      ['kids-latest', 1, bilingual('Kids', 'キッズ')],
    ],
  ),
];
