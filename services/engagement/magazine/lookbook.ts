/*
 * Builds the posts that show products worn or laid out together, as constant data made when the
 * module loads. Small builders turn a product handle into a carousel slide, deriving both the
 * image and the link to the product page from it, and the posts put these slides into different
 * kinds of carousel. An outfit is handled like a product: it has a handle, a page under
 * `/shop/PDP/` and images of its own. Some posts open a story or a page of the shop when used as a
 * whole; others have an empty target and leave the links to the slides inside.
 */
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import {
  button,
  card,
  carouselSettings,
  cover,
  head,
  likeAndShare,
  paginationDots,
  productList,
  publishedPage,
  story,
  text,
} from './blocks';
import { fitted, product, scene, screen, transparentImage } from './images';
import { cream, horizontalPadding, textStyles, white } from './styles';

/* Posts about outfits and the products in them. */

const outfit = (handle: string, header: BilingualText, description: BilingualText) => ({
  source: fitted(product(handle, 'outfit'), 0.8),
  ratio: 0.8,
  showText: true,
  link: `/shop/PDP/${handle}`,
  header: { value: header },
  text: { value: description },
});

/**
 * A slide with the product's name under its picture. `'elm-belt-tobacco'` gives the picture
 * `/products/elm-belt-tobacco/front.jpg` and the link `/shop/PDP/elm-belt-tobacco`. The name is
 * typed in by the caller in both languages and is not looked up from the handle, so a product that
 * gets another name or colour has to be changed in both arguments. The test finds the handle in
 * the image path and in the link, and fails if the shop has no such product; it can't notice a
 * name that doesn't match.
 */
const productSlide = (handle: string, name: BilingualText) => ({
  private_type: 'Image',
  source: product(handle, 'front'),
  useRatio: true,
  ratio: 1,
  link: `/shop/PDP/${handle}`,
  textBelowImage: { enabled: true, items: [text(name, 'small', { paddingTop: 8 })] },
});

/**
 * A slide without a name, showing the product in its `scene` view. This function is handed
 * straight to `map`, which also passes the index and the whole array. They are ignored as long as
 * there is a single parameter; a second, optional one would silently receive 0, 1, 2 and so on. To
 * add one, call the function from an arrow function in the list of small things.
 */
const smallSlide = (handle: string) => ({
  private_type: 'Image',
  source: product(handle, 'scene'),
  useRatio: true,
  ratio: 1,
  link: `/shop/PDP/${handle}`,
});

/**
 * Shared by the post's title, the headline on its card and the head of its story, so that a reader
 * who opens the card meets the same words. The posts below that write their titles in place often
 * have a different headline on the card, as with "Five days, five outfits" and "Monday to Friday,
 * decided"; those are meant to be edited separately.
 */
const season = bilingual('Winter, in two acts', '冬、二幕');

/**
 * First among the themes it is mixed with, so a post from here opens each round until the list
 * runs out. Image shapes come in pairs: `fitted` writes the ratio into the file name, 0.72 turning
 * `18.jpg` into `18-72x100.jpg`, and the block gets the same number as `ratio`. Change both, or
 * the picture no longer fits its frame. `screen` returns a bare address, so it is wrapped in `{
 * uri }` before use as a source. On the overlay, `textStyle` follows the spread of `text(...)`;
 * placed before it, the light colours would be overwritten.
 */
export const lookbook: readonly Post[] = [
  {
    id: 'winter-lookbook',
    title: season,
    tags: ['discover', 'looks'],
    content: {
      private_type: 'FullScreenImageCard',
      containerStyle: { height: 600, marginBottom: 48 },
      isNew: true,
      actions: { type: 'story' },
      contents: {
        Image: { source: { uri: screen('look-first-frost', 33) } },
        Eyebrow: {
          text: bilingual('LOOKBOOK', 'ルックブック'),
          textStyle: { ...textStyles.eyebrow, color: cream },
        },
        Headline: { text: season, textStyle: textStyles.hero },
      },
      story: story(
        product('look-first-frost', 'outfit'),
        season,
        text(
          bilingual(
            'We dressed the shop floor for the weather outside. Nobody gave the clothes back.',
            '店のスタッフを、外の天気に合わせて着せました。服はまだ返ってきません。',
          ),
        ),
        ...head(
          bilingual('1. FIRST FROST', '1. 初霜'),
          bilingual('Down on top, cargo below', '上はダウン、下はカーゴ'),
          bilingual('Pockets for a thermos, a book and both hands.', '水筒と本と、両手のためのポケット。'),
        ),
        productList(
          'ProductCarousel',
          'corla-hazel-down-jacket-sand',
          'tern-cargo-pant-moss',
          'rill-chelsea-boot-camel',
          'indra-rib-beanie-rust',
        ),
        ...head(
          bilingual('2. MATINEE', '2. マチネ'),
          bilingual('A coat worth keeping on', '脱ぎたくないコート'),
          bilingual('Long enough to sit on in the second act.', '二幕目には、座布団にもなる長さ。'),
        ),
        productList(
          'ProductCarousel',
          'corla-camden-overcoat-graphite',
          'corla-lyric-wide-trouser-sky',
          'corla-linden-fringe-scarf-chalk',
        ),
        likeAndShare('winter-lookbook'),
      ),
    },
  },
  {
    id: 'five-days',
    title: bilingual('Five days, five outfits', '五日間、五つの装い'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      ...head(
        bilingual('LOOKS', 'ルック'),
        bilingual('Monday to Friday, decided', '月曜から金曜まで、決まりました'),
      ),
      {
        private_type: 'ImageCarousel',
        ...carouselSettings(74),
        headerStyle: textStyles.link,
        textStyle: textStyles.small,
        pagination: paginationDots,
        items: [
          outfit(
            'look-office-hours',
            bilingual('Monday', '月曜'),
            bilingual('Be early. Look late.', '早く着いて、余裕の顔で。'),
          ),
          outfit(
            'look-second-coffee',
            bilingual('Tuesday', '火曜'),
            bilingual('For a meeting that is a coffee.', '会議という名のコーヒーに。'),
          ),
          outfit(
            'look-platform-nine',
            bilingual('Wednesday', '水曜'),
            bilingual('Trains, mostly.', 'ほとんど電車。'),
          ),
          outfit(
            'look-garden-wall',
            bilingual('Thursday', '木曜'),
            bilingual('Lunch runs long.', '昼休みが延びる日。'),
          ),
          outfit(
            'look-night-bus',
            bilingual('Friday', '金曜'),
            bilingual('Straight on from work.', '仕事帰りに、そのまま。'),
          ),
        ],
      },
    ),
  },
  {
    id: 'what-m-means',
    title: bilingual('What we mean by M', '私たちの「M」について'),
    tags: ['discover', 'care'],
    content: publishedPage(bilingual('size-table', 'size-table-ja')),
  },
  {
    id: 'office-hours-apart',
    title: bilingual('Office Hours, taken apart', 'オフィス・アワーを分解'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      {
        private_type: 'TitleWithLink',
        containerStyle: horizontalPadding,
        contents: {
          Text: {
            text: bilingual('One look, taken apart', 'ひとつのルックを、分解'),
            textStyle: textStyles.heading,
          },
          TextLink: {
            enabled: true,
            text: bilingual('All looks', 'すべて見る'),
            textStyle: { ...textStyles.link, paddingVertical: 12 },
            link: '/shop/pindex/looks',
          },
        },
      },
      {
        private_type: 'ImageCarouselV2',
        ...carouselSettings(58),
        fixedRatio: true,
        items: [
          productSlide(
            'shoal-roll-neck-oat',
            bilingual('Shoal Roll Neck, oat', 'ショール・ロールネック、オート'),
          ),
          productSlide(
            'tilda-pleated-trouser-moss',
            bilingual('Tilda Pleated Trouser, moss', 'ティルダ・プリーツトラウザー、モス'),
          ),
          productSlide(
            'harbor-penny-loafer-chalk',
            bilingual('Harbor Penny Loafer, chalk', 'ハーバー・ローファー、チョーク'),
          ),
          productSlide('elm-belt-tobacco', bilingual('Elm Belt, tobacco', 'エルム・ベルト、タバコ')),
        ],
        viewMore: {
          enabled: true,
          text: bilingual('The whole look', 'ルック全体'),
          textStyle: textStyles.link,
          link: '/shop/PDP/look-office-hours',
        },
      },
    ),
  },
  {
    id: 'low-tide-shelf',
    title: bilingual('What the tide left', '潮が残したもの'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      ...head(
        bilingual('SHOP THE LOOK', 'このルックを買う'),
        bilingual('What the tide left', '潮が残したもの'),
        bilingual('Four pieces, one beach, no plan.', '四つの服と、ひとつの浜。予定なし。'),
      ),
      productList(
        'GridWall',
        'heath-cardigan-graphite',
        'corla-lyric-wide-trouser-sky',
        'marsh-slide-tobacco',
        'corla-walden-tote-olive',
      ),
    ),
  },
  {
    id: 'small-things',
    title: bilingual('Small things that land well', '小さくて、うれしいもの'),
    tags: ['discover', 'new'],
    content: card(
      {},
      ...head(
        bilingual('ACCESSORIES', 'アクセサリー'),
        bilingual('Small things that land well', '小さくて、うれしいもの'),
      ),
      {
        private_type: 'StackedImageCarousel',
        ...carouselSettings(44),
        pagination: paginationDots,
        items: [
          'corla-jasper-six-panel-cap-stone',
          'wren-sport-sock-pine',
          'willow-bucket-hat-mustard',
          'umber-mug-ink',
          'crane-rib-beanie-navy',
          'marlow-tote-navy',
        ].map(smallSlide),
      },
    ),
  },
  {
    id: 'all-black',
    title: bilingual('All black, again', 'また、全身黒'),
    tags: ['discover', 'looks'],
    content: card(
      { path: '/shop/pindex/all-black' },
      {
        private_type: 'ImageWithOverlay',
        source: fitted({ uri: screen('all-black', 18) }, 0.72),
        useRatio: true,
        ratio: 0.72,
        containerStyle: horizontalPadding,
        gradient: { enabled: true, source: transparentImage, imageStyle: { height: 1 } },
        textOverlay: {
          enabled: true,
          options: {
            horizontalAlignment: 'left',
            horizontalLeftDistanceFromEdge: 20,
            horizontalRightDistanceFromEdge: 20,
            verticalAlignment: 'bottom',
            verticalDistanceFromEdge: 24,
          },
          items: [
            {
              ...text(bilingual('All black, again', 'また、全身黒'), 'title', {}),
              textStyle: { ...textStyles.title, color: white },
            },
            {
              ...text(
                bilingual('There are more ways to say it than you think.', '言いかたは、思うより多い。'),
                'small',
                { paddingTop: 4 },
              ),
              textStyle: { ...textStyles.small, color: cream },
            },
          ],
        },
      },
    ),
  },
  {
    id: 'mini-me',
    title: bilingual('Smaller, louder', '小さく、にぎやかに'),
    tags: ['discover', 'looks'],
    only: { corlaClothingLine: ['kidswear'] },
    content: card(
      { path: '/shop/pindex/kids' },
      cover(scene('kids', 3)),
      ...head(
        bilingual('KIDS', 'キッズ'),
        bilingual('Smaller, louder, washable', '小さく、にぎやかに、洗えます'),
        bilingual('Knees are doubled. So is the patience.', 'ひざは二重。忍耐も二重。'),
      ),
      button(bilingual('Shop kids', 'キッズを見る'), '/shop/pindex/kids'),
    ),
  },
];
