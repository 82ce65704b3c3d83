import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { LocalizedText } from '../localizedText';
import type { FabricName } from './fabrics.data';
import type { Family } from './kinds.data';
import type { Audience } from './lines.data';

/** The conditions for a collection's products. A product must meet all of them. */
export type CollectionConditions = {
  for?: readonly Audience[];
  families?: readonly Family[];
  types?: readonly string[];
  shapes?: readonly ShapeName[];
  fabrics?: readonly FabricName[];
  brand?: string;
  tag?: string;
  colors?: readonly string[];
  priceBelow?: number;
  isSoldOut?: boolean;
  /** Takes only this many products, the newest ones. */
  newest?: number;
  /** Takes only every n-th product, for small selections. */
  every?: number;
};

type CollectionRow = {
  handle: string;
  title: LocalizedText;
  about?: LocalizedText;
  conditions: CollectionConditions;
  /** Whether the collection has no image in menus. */
  hasNoImages?: boolean;
  relatedMenu?: string;
  subcollections?: readonly string[];
};

const men = ['mens', 'unisex'] as const;
const women = ['wmns', 'unisex'] as const;
const grown = ['mens', 'wmns', 'unisex'] as const;
const young = ['kids', 'baby'] as const;
const clothes = ['tees', 'tops', 'outerwear', 'bottoms', 'dress'] as const;
const small = ['headwear', 'bags', 'accessories'] as const;
const worn = ['footwear', ...clothes, ...small] as const;

export const collectionRows: readonly CollectionRow[] = [
  {
    handle: 'new-arrivals',
    title: ['New Arrivals', '新着アイテム'],
    about: ['Fresh in this week, from makers old and new.', '今週届いたばかりの新作。'],
    conditions: { for: grown, newest: 96 },
    relatedMenu: 'related-new',
  },
  {
    handle: 'mens-new-arrivals',
    title: ['Mens New Arrivals', 'メンズ 新着'],
    conditions: { for: men, families: worn, newest: 64 },
    relatedMenu: 'related-new',
  },
  {
    handle: 'womens-new-arrivals',
    title: ['Womens New Arrivals', 'ウィメンズ 新着'],
    conditions: { for: women, families: worn, newest: 64 },
    relatedMenu: 'related-new',
  },
  {
    handle: 'kids-latest',
    title: ['Kids Latest', 'キッズ 新着'],
    conditions: { for: young, newest: 48 },
    relatedMenu: 'related-kids',
  },
  {
    handle: 'corla-baby',
    title: ['Corla Baby', 'Corla ベビー'],
    about: ['Soft things for new people.', '生まれたばかりの人のための、柔らかなもの。'],
    conditions: { for: ['baby'], brand: 'corla' },
  },
  {
    handle: 'featured-footwear',
    title: ['Featured Footwear', '注目のフットウェア'],
    about: ['The pairs everyone is asking about.', '今、話題の一足。'],
    conditions: { for: grown, families: ['footwear'], every: 3 },
    relatedMenu: 'related-footwear',
  },

  {
    handle: 'mens',
    title: ['Mens', 'メンズ'],
    conditions: { for: men, families: worn },
    relatedMenu: 'related-mens',
    subcollections: ['mens-footwear', 'mens-apparel', 'mens-accessories'],
  },
  {
    handle: 'mens-footwear',
    title: ['Mens Footwear', 'メンズ フットウェア'],
    about: [
      'Runners, court shoes and boots for every kind of day.',
      'ランナー、コートシューズ、ブーツ。どんな日にも。',
    ],
    conditions: { for: men, families: ['footwear'] },
    relatedMenu: 'related-footwear',
    subcollections: ['mens-sneakers', 'mens-boots', 'slides-and-clogs'],
  },
  {
    handle: 'mens-sneakers',
    title: ['Mens Sneakers', 'メンズ スニーカー'],
    conditions: { for: men, types: ['Sneakers'] },
    relatedMenu: 'related-footwear',
  },
  {
    handle: 'mens-boots',
    title: ['Mens Boots & Loafers', 'メンズ ブーツ＆ローファー'],
    conditions: { for: men, types: ['Boots', 'Loafers'] },
    relatedMenu: 'related-footwear',
  },
  {
    handle: 'mens-apparel',
    title: ['Mens Apparel', 'メンズ アパレル'],
    conditions: { for: men, families: clothes },
    relatedMenu: 'related-mens',
    subcollections: [
      'mens-apparel-tees',
      'mens-apparel-sweats',
      'mens-apparel-outerwear',
      'mens-apparel-bottoms',
    ],
  },
  {
    handle: 'mens-apparel-tees',
    title: ['Mens Tees', 'メンズ Tシャツ'],
    conditions: { for: men, families: ['tees'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-apparel-shirts',
    title: ['Mens Shirts & Polos', 'メンズ シャツ＆ポロ'],
    conditions: { for: men, types: ['Shirts', 'Tops'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-apparel-sweats',
    title: ['Mens Sweats', 'メンズ スウェット'],
    conditions: { for: men, types: ['Sweatshirts', 'Sweatpants'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-apparel-knitwear',
    title: ['Mens Knitwear', 'メンズ ニット'],
    conditions: { for: men, types: ['Knitwear'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-apparel-outerwear',
    title: ['Mens Outerwear', 'メンズ アウター'],
    conditions: { for: men, families: ['outerwear'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-apparel-bottoms',
    title: ['Mens Bottoms', 'メンズ ボトムス'],
    conditions: { for: men, families: ['bottoms'] },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-accessories',
    title: ['Mens Accessories', 'メンズ アクセサリー'],
    conditions: { for: men, families: small },
    relatedMenu: 'related-mens',
  },
  {
    handle: 'mens-accessories-hats',
    title: ['Mens Hats', 'メンズ 帽子'],
    conditions: { for: men, families: ['headwear'] },
    relatedMenu: 'related-mens',
  },

  {
    handle: 'womens',
    title: ['Womens', 'ウィメンズ'],
    conditions: { for: women, families: worn },
    relatedMenu: 'related-womens',
    subcollections: ['womens-footwear', 'womens-apparel', 'womens-accessories'],
  },
  {
    handle: 'womens-footwear',
    title: ['Womens Footwear', 'ウィメンズ フットウェア'],
    about: ['From the first coffee to the last train.', '朝一番のコーヒーから終電まで。'],
    conditions: { for: women, families: ['footwear'] },
    relatedMenu: 'related-footwear',
    subcollections: ['womens-sneakers', 'womens-boots', 'slides-and-clogs'],
  },
  {
    handle: 'womens-sneakers',
    title: ['Womens Sneakers', 'ウィメンズ スニーカー'],
    conditions: { for: women, types: ['Sneakers'] },
    relatedMenu: 'related-footwear',
  },
  {
    handle: 'womens-boots',
    title: ['Womens Boots & Loafers', 'ウィメンズ ブーツ＆ローファー'],
    conditions: { for: women, types: ['Boots', 'Loafers'] },
    relatedMenu: 'related-footwear',
  },
  {
    handle: 'womens-apparel',
    title: ['Womens Apparel', 'ウィメンズ アパレル'],
    conditions: { for: women, families: clothes },
    relatedMenu: 'related-womens',
    subcollections: [
      'womens-dresses',
      'womens-apparel-tops',
      'womens-apparel-outerwear',
      'womens-apparel-bottoms',
    ],
  },
  {
    handle: 'womens-dresses',
    title: ['Dresses', 'ドレス'],
    about: ['One piece and you are dressed.', '一枚で決まる。'],
    conditions: { for: women, families: ['dress'] },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-apparel-tees',
    title: ['Womens Tees', 'ウィメンズ Tシャツ'],
    conditions: { for: women, families: ['tees'] },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-apparel-tops',
    title: ['Womens Tops & Knits', 'ウィメンズ トップス＆ニット'],
    conditions: { for: women, families: ['tops'] },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-apparel-outerwear',
    title: ['Womens Outerwear', 'ウィメンズ アウター'],
    conditions: { for: women, families: ['outerwear'] },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-apparel-bottoms',
    title: ['Womens Bottoms', 'ウィメンズ ボトムス'],
    conditions: { for: women, families: ['bottoms'] },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-accessories',
    title: ['Womens Accessories', 'ウィメンズ アクセサリー'],
    conditions: { for: women, families: small },
    relatedMenu: 'related-womens',
  },
  {
    handle: 'womens-accessories-headwear',
    title: ['Womens Headwear', 'ウィメンズ 帽子'],
    conditions: { for: women, families: ['headwear'] },
    relatedMenu: 'related-womens',
  },

  {
    handle: 'kids',
    title: ['Kids', 'キッズ'],
    conditions: { for: young },
    relatedMenu: 'related-kids',
    subcollections: ['kids-clothing', 'kids-footwear', 'baby'],
  },
  {
    handle: 'kids-clothing',
    title: ['Kids Clothing', 'キッズ ウェア'],
    conditions: { for: ['kids'], families: clothes },
    relatedMenu: 'related-kids',
  },
  {
    handle: 'kids-footwear',
    title: ['Kids Footwear', 'キッズ フットウェア'],
    conditions: { for: ['kids'], families: ['footwear'] },
    relatedMenu: 'related-kids',
  },
  { handle: 'baby', title: ['Baby', 'ベビー'], conditions: { for: ['baby'] }, relatedMenu: 'related-kids' },

  {
    handle: 'home',
    title: ['Home', 'ホーム'],
    about: ['Things to live with.', '暮らしに寄り添うもの。'],
    conditions: { families: ['home'], for: grown },
    relatedMenu: 'related-home',
    subcollections: ['candles', 'tableware', 'textiles'],
  },
  {
    handle: 'candles',
    title: ['Candles & Vases', 'キャンドル＆ベース'],
    conditions: { shapes: ['candle', 'vase'] },
    relatedMenu: 'related-home',
  },
  {
    handle: 'tableware',
    title: ['Mugs & Bottles', 'マグ＆ボトル'],
    conditions: { shapes: ['mug', 'bottle'] },
    relatedMenu: 'related-home',
  },
  {
    handle: 'textiles',
    title: ['Cushions & Throws', 'クッション＆スロー'],
    conditions: { shapes: ['cushion', 'blanket'], for: grown },
    relatedMenu: 'related-home',
  },
  {
    handle: 'books',
    title: ['Books', 'ブック'],
    conditions: { types: ['Books'] },
    relatedMenu: 'related-home',
  },

  {
    handle: 'slides-and-clogs',
    title: ['Slides & Clogs', 'スライド＆クロッグ'],
    conditions: { types: ['Sandals', 'Clogs'] },
    relatedMenu: 'related-footwear',
  },
  {
    handle: 'bags',
    title: ['Bags', 'バッグ'],
    about: ['Carry less, better.', '少なく、良いものを。'],
    conditions: { types: ['Bags'], for: grown },
  },
  { handle: 'eyewear', title: ['Eyewear', 'アイウェア'], conditions: { types: ['Eyewear'] } },
  {
    handle: 'denim',
    title: ['The Denim Room', 'デニムルーム'],
    about: ['Raw, rinsed and well worn.', '生デニムから色落ちまで。'],
    conditions: { types: ['Denim'] },
  },
  {
    handle: 'the-linen-edit',
    title: ['The Linen Edit', 'リネンセレクション'],
    about: ['Light cloth for long days.', '長い一日に、軽やかな布を。'],
    conditions: { for: grown, fabrics: ['linen'] },
  },
  {
    handle: 'rain-ready',
    title: ['Rain Ready', '雨の日に'],
    conditions: { for: grown, families: ['outerwear', 'bags'], fabrics: ['nylon'] },
  },
  {
    handle: 'earth-tones',
    title: ['Earth Tones', 'アースカラー'],
    about: ['Clay, moss, tobacco: colours that get along.', 'クレイ、モス、タバコ。なじみ合う色。'],
    conditions: { for: grown, colors: ['Clay', 'Moss', 'Tobacco', 'Olive', 'Rust', 'Camel', 'Sand'] },
  },
  {
    handle: 'all-black',
    title: ['All Black', 'オールブラック'],
    conditions: { for: grown, colors: ['Black', 'Ink'] },
  },
  {
    handle: 'gifts',
    title: ['Gifts', 'ギフト'],
    about: ['Small things that land well.', '喜ばれる小さな贈り物。'],
    conditions: { for: grown, priceBelow: 80, families: ['headwear', 'accessories', 'home', 'bags'] },
  },
  { handle: 'sale', title: ['Sale', 'セール'], conditions: { tag: 'sale' }, relatedMenu: 'related-sale' },
  {
    handle: 'mens-sale',
    title: ['Mens Sale', 'メンズ セール'],
    conditions: { tag: 'sale', for: men },
    relatedMenu: 'related-sale',
  },
  {
    handle: 'womens-sale',
    title: ['Womens Sale', 'ウィメンズ セール'],
    conditions: { tag: 'sale', for: women },
    relatedMenu: 'related-sale',
  },
  { handle: 'coming-soon', title: ['Coming Soon', '近日発売'], conditions: { tag: 'coming-soon' } },
  {
    handle: 'looks',
    title: ['Looks', 'ルック'],
    about: ['Whole outfits, put together by the shop floor.', '店のスタッフが組み合わせたコーディネート。'],
    conditions: { types: ['Look'] },
  },
  {
    handle: 'early-access',
    title: ['Early Access', '先行販売'],
    conditions: { tag: 'll-ea-checkout__spring-preview' },
  },
  {
    handle: 'archive-access',
    title: ['Archive Access', 'アーカイブ'],
    conditions: { tag: 'll-archive-access' },
  },
  // The recommendations in the bag and on product pages.
  {
    handle: 'cart',
    title: ['Recommended', 'おすすめ'],
    conditions: {
      for: grown,
      priceBelow: 60,
      families: ['headwear', 'accessories', 'tees', 'home'],
      every: 3,
    },
  },
  { handle: 'gift-bags', title: ['Gift Bags', 'ギフトバッグ'], conditions: { types: ['Gift Bags'] } },
  // The longest collection, one whose products are all sold out, and an empty one.
  {
    handle: 'everything',
    title: ['Everything', 'すべてのアイテム'],
    about: [
      'All that we sell, on one long shelf. Take your time: there are more than a thousand things here, from the first pair of socks to the last candle, and a good many coats between the two.',
      'お取り扱いのすべてを、ひとつの長い棚に。靴下からキャンドルまで、千点を超えるアイテムをゆっくりとご覧ください。どこから見ても、どこで終えても、棚はいつでもここにあります。',
    ],
    conditions: { for: [...grown, ...young] },
    relatedMenu: 'related-new',
  },
  { handle: 'gone-for-good', title: ['Gone for Good', '完売アーカイブ'], conditions: { isSoldOut: true } },
  { handle: 'postcards', title: ['Postcards', 'ポストカード'], conditions: { types: [] } },
  {
    handle: 'odd-sizes',
    title: ['Odd Sizes', 'サイズ限り'],
    conditions: { priceBelow: 80, every: 9 },
    hasNoImages: true,
  },
  // This collection has no products of its own, only subcollections.
  {
    handle: 'gift-guide',
    title: ['Gift Guide', 'ギフトガイド'],
    conditions: { types: [] },
    subcollections: ['candles', 'tableware', 'books'],
  },
];
