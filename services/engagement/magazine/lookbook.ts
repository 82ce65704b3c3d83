import type { Post } from '../post';
import { say, type Words } from '../words';
import {
  button,
  card,
  cover,
  dots,
  head,
  likeAndShare,
  publishedPage,
  shelf,
  slides,
  story,
  text,
} from './blocks';
import { fitted, nothing, product, scene, screen } from './images';
import { paper, sides, type, white } from './looks';

/* Posts about outfits and the products in them. */

const outfit = (handle: string, header: Words, more: Words) => ({
  source: fitted(product(handle, 'outfit'), 0.8),
  ratio: 0.8,
  showText: true,
  link: `/shop/PDP/${handle}`,
  header: { value: header },
  text: { value: more },
});

const piece = (handle: string, name: Words) => ({
  private_type: 'Image',
  source: product(handle, 'front'),
  useRatio: true,
  ratio: 1,
  link: `/shop/PDP/${handle}`,
  textBelowImage: { enabled: true, items: [text(name, 'small', { paddingTop: 8 })] },
});

const small = (handle: string) => ({
  private_type: 'Image',
  source: product(handle, 'scene'),
  useRatio: true,
  ratio: 1,
  link: `/shop/PDP/${handle}`,
});

const season = say('Winter, in two acts', '冬、二幕');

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
        Eyebrow: { text: say('LOOKBOOK', 'ルックブック'), textStyle: { ...type.eyebrow, color: paper } },
        Headline: { text: season, textStyle: type.hero },
      },
      story: story(
        product('look-first-frost', 'outfit'),
        season,
        text(
          say(
            'We dressed the shop floor for the weather outside. Nobody gave the clothes back.',
            '店のスタッフを、外の天気に合わせて着せました。服はまだ返ってきません。',
          ),
        ),
        ...head(
          say('1. FIRST FROST', '1. 初霜'),
          say('Down on top, cargo below', '上はダウン、下はカーゴ'),
          say('Pockets for a thermos, a book and both hands.', '水筒と本と、両手のためのポケット。'),
        ),
        shelf(
          'ProductCarousel',
          'corla-hazel-down-jacket-sand',
          'tern-cargo-pant-moss',
          'rill-chelsea-boot-camel',
          'indra-rib-beanie-rust',
        ),
        ...head(
          say('2. MATINEE', '2. マチネ'),
          say('A coat worth keeping on', '脱ぎたくないコート'),
          say('Long enough to sit on in the second act.', '二幕目には、座布団にもなる長さ。'),
        ),
        shelf(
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
    title: say('Five days, five outfits', '五日間、五つの装い'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      ...head(say('LOOKS', 'ルック'), say('Monday to Friday, decided', '月曜から金曜まで、決まりました')),
      {
        private_type: 'ImageCarousel',
        ...slides(74),
        headerStyle: type.link,
        textStyle: type.small,
        pagination: dots,
        items: [
          outfit(
            'look-office-hours',
            say('Monday', '月曜'),
            say('Be early. Look late.', '早く着いて、余裕の顔で。'),
          ),
          outfit(
            'look-second-coffee',
            say('Tuesday', '火曜'),
            say('For a meeting that is a coffee.', '会議という名のコーヒーに。'),
          ),
          outfit('look-platform-nine', say('Wednesday', '水曜'), say('Trains, mostly.', 'ほとんど電車。')),
          outfit('look-garden-wall', say('Thursday', '木曜'), say('Lunch runs long.', '昼休みが延びる日。')),
          outfit(
            'look-night-bus',
            say('Friday', '金曜'),
            say('Straight on from work.', '仕事帰りに、そのまま。'),
          ),
        ],
      },
    ),
  },
  {
    id: 'what-m-means',
    title: say('What we mean by M', '私たちの「M」について'),
    tags: ['discover', 'care'],
    content: publishedPage(say('size-table', 'size-table-ja')),
  },
  {
    id: 'office-hours-apart',
    title: say('Office Hours, taken apart', 'オフィス・アワーを分解'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      {
        private_type: 'TitleWithLink',
        containerStyle: sides,
        contents: {
          Text: { text: say('One look, taken apart', 'ひとつのルックを、分解'), textStyle: type.heading },
          TextLink: {
            enabled: true,
            text: say('All looks', 'すべて見る'),
            textStyle: { ...type.link, paddingVertical: 12 },
            link: '/shop/pindex/looks',
          },
        },
      },
      {
        private_type: 'ImageCarouselV2',
        ...slides(58),
        fixedRatio: true,
        items: [
          piece('shoal-roll-neck-oat', say('Shoal Roll Neck, oat', 'ショール・ロールネック、オート')),
          piece(
            'tilda-pleated-trouser-moss',
            say('Tilda Pleated Trouser, moss', 'ティルダ・プリーツトラウザー、モス'),
          ),
          piece(
            'harbor-penny-loafer-chalk',
            say('Harbor Penny Loafer, chalk', 'ハーバー・ローファー、チョーク'),
          ),
          piece('elm-belt-tobacco', say('Elm Belt, tobacco', 'エルム・ベルト、タバコ')),
        ],
        viewMore: {
          enabled: true,
          text: say('The whole look', 'ルック全体'),
          textStyle: type.link,
          link: '/shop/PDP/look-office-hours',
        },
      },
    ),
  },
  {
    id: 'low-tide-shelf',
    title: say('What the tide left', '潮が残したもの'),
    tags: ['discover', 'looks'],
    content: card(
      {},
      ...head(
        say('SHOP THE LOOK', 'このルックを買う'),
        say('What the tide left', '潮が残したもの'),
        say('Four pieces, one beach, no plan.', '四つの服と、ひとつの浜。予定なし。'),
      ),
      shelf(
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
    title: say('Small things that land well', '小さくて、うれしいもの'),
    tags: ['discover', 'new'],
    content: card(
      {},
      ...head(
        say('ACCESSORIES', 'アクセサリー'),
        say('Small things that land well', '小さくて、うれしいもの'),
      ),
      {
        private_type: 'StackedImageCarousel',
        ...slides(44),
        pagination: dots,
        items: [
          'corla-jasper-six-panel-cap-stone',
          'wren-sport-sock-pine',
          'willow-bucket-hat-mustard',
          'umber-mug-ink',
          'crane-rib-beanie-navy',
          'marlow-tote-navy',
        ].map(small),
      },
    ),
  },
  {
    id: 'all-black',
    title: say('All black, again', 'また、全身黒'),
    tags: ['discover', 'looks'],
    content: card(
      { path: '/shop/pindex/all-black' },
      {
        private_type: 'ImageWithOverlay',
        source: fitted({ uri: screen('all-black', 18) }, 0.72),
        useRatio: true,
        ratio: 0.72,
        containerStyle: sides,
        gradient: { enabled: true, source: nothing, imageStyle: { height: 1 } },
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
              ...text(say('All black, again', 'また、全身黒'), 'title', {}),
              textStyle: { ...type.title, color: white },
            },
            {
              ...text(
                say('There are more ways to say it than you think.', '言いかたは、思うより多い。'),
                'small',
                { paddingTop: 4 },
              ),
              textStyle: { ...type.small, color: paper },
            },
          ],
        },
      },
    ),
  },
  {
    id: 'mini-me',
    title: say('Smaller, louder', '小さく、にぎやかに'),
    tags: ['discover', 'looks'],
    only: { corlaClothingLine: ['kidswear'] },
    content: card(
      { path: '/shop/pindex/kids' },
      cover(scene('kids', 3)),
      ...head(
        say('KIDS', 'キッズ'),
        say('Smaller, louder, washable', '小さく、にぎやかに、洗えます'),
        say('Knees are doubled. So is the patience.', 'ひざは二重。忍耐も二重。'),
      ),
      button(say('Shop kids', 'キッズを見る'), '/shop/pindex/kids'),
    ),
  },
];
