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

type Details = CollectionConditions & {
  about?: LocalizedText;
  /** Whether the collection has no image in menus. */
  hasNoImages?: boolean;
  /** The menu of related collections: "home" means "related-home". */
  menu?: string;
  subcollections?: readonly string[];
};

const men = ['mens', 'unisex'] as const;
const women = ['wmns', 'unisex'] as const;
const grown = ['mens', 'wmns', 'unisex'] as const;
const young = ['kids', 'baby'] as const;
const clothes = ['tees', 'tops', 'outerwear', 'bottoms', 'dress'] as const;
const small = ['headwear', 'bags', 'accessories'] as const;
const worn = ['footwear', ...clothes, ...small] as const;

const row = (handle: string, english: string, japanese: string, details: Details) => ({
  ...details,
  handle,
  title: [english, japanese] as const,
});
const mens = (handle: string, english: string, japanese: string, details: Details) =>
  row(`mens-${handle}`, `Mens ${english}`, `メンズ ${japanese}`, { for: men, menu: 'mens', ...details });
const womens = (handle: string, english: string, japanese: string, details: Details) =>
  row(`womens-${handle}`, `Womens ${english}`, `ウィメンズ ${japanese}`, {
    for: women,
    menu: 'womens',
    ...details,
  });

export const collectionRows = [
  row('new-arrivals', 'New Arrivals', '新着アイテム', {
    for: grown,
    newest: 96,
    menu: 'new',
    about: ['Fresh in this week, from makers old and new.', '今週届いたばかりの新作。'],
  }),
  mens('new-arrivals', 'New Arrivals', '新着', { families: worn, newest: 64, menu: 'new' }),
  womens('new-arrivals', 'New Arrivals', '新着', { families: worn, newest: 64, menu: 'new' }),
  row('kids-latest', 'Kids Latest', 'キッズ 新着', { for: young, newest: 48, menu: 'kids' }),
  row('corla-baby', 'Corla Baby', 'Corla ベビー', {
    for: ['baby'],
    brand: 'corla',
    about: ['Soft things for new people.', '生まれたばかりの人のための、柔らかなもの。'],
  }),
  row('featured-footwear', 'Featured Footwear', '注目のフットウェア', {
    for: grown,
    families: ['footwear'],
    every: 3,
    menu: 'footwear',
    about: ['The pairs everyone is asking about.', '今、話題の一足。'],
  }),

  row('mens', 'Mens', 'メンズ', {
    for: men,
    families: worn,
    menu: 'mens',
    subcollections: ['mens-footwear', 'mens-apparel', 'mens-accessories'],
  }),
  mens('footwear', 'Footwear', 'フットウェア', {
    families: ['footwear'],
    menu: 'footwear',
    about: [
      'Runners, court shoes and boots for every kind of day.',
      'ランナー、コートシューズ、ブーツ。どんな日にも。',
    ],
    subcollections: ['mens-sneakers', 'mens-boots', 'slides-and-clogs'],
  }),
  mens('sneakers', 'Sneakers', 'スニーカー', { types: ['Sneakers'], menu: 'footwear' }),
  mens('boots', 'Boots & Loafers', 'ブーツ＆ローファー', { types: ['Boots', 'Loafers'], menu: 'footwear' }),
  mens('apparel', 'Apparel', 'アパレル', {
    families: clothes,
    subcollections: [
      'mens-apparel-tees',
      'mens-apparel-sweats',
      'mens-apparel-outerwear',
      'mens-apparel-bottoms',
    ],
  }),
  mens('apparel-tees', 'Tees', 'Tシャツ', { families: ['tees'] }),
  mens('apparel-shirts', 'Shirts & Polos', 'シャツ＆ポロ', { types: ['Shirts', 'Tops'] }),
  mens('apparel-sweats', 'Sweats', 'スウェット', { types: ['Sweatshirts', 'Sweatpants'] }),
  mens('apparel-knitwear', 'Knitwear', 'ニット', { types: ['Knitwear'] }),
  mens('apparel-outerwear', 'Outerwear', 'アウター', { families: ['outerwear'] }),
  mens('apparel-bottoms', 'Bottoms', 'ボトムス', { families: ['bottoms'] }),
  mens('accessories', 'Accessories', 'アクセサリー', { families: small }),
  mens('accessories-hats', 'Hats', '帽子', { families: ['headwear'] }),

  row('womens', 'Womens', 'ウィメンズ', {
    for: women,
    families: worn,
    menu: 'womens',
    subcollections: ['womens-footwear', 'womens-apparel', 'womens-accessories'],
  }),
  womens('footwear', 'Footwear', 'フットウェア', {
    families: ['footwear'],
    menu: 'footwear',
    about: ['From the first coffee to the last train.', '朝一番のコーヒーから終電まで。'],
    subcollections: ['womens-sneakers', 'womens-boots', 'slides-and-clogs'],
  }),
  womens('sneakers', 'Sneakers', 'スニーカー', { types: ['Sneakers'], menu: 'footwear' }),
  womens('boots', 'Boots & Loafers', 'ブーツ＆ローファー', { types: ['Boots', 'Loafers'], menu: 'footwear' }),
  womens('apparel', 'Apparel', 'アパレル', {
    families: clothes,
    subcollections: [
      'womens-dresses',
      'womens-apparel-tops',
      'womens-apparel-outerwear',
      'womens-apparel-bottoms',
    ],
  }),
  row('womens-dresses', 'Dresses', 'ドレス', {
    for: women,
    families: ['dress'],
    menu: 'womens',
    about: ['One piece and you are dressed.', '一枚で決まる。'],
  }),
  womens('apparel-tees', 'Tees', 'Tシャツ', { families: ['tees'] }),
  womens('apparel-tops', 'Tops & Knits', 'トップス＆ニット', { families: ['tops'] }),
  womens('apparel-outerwear', 'Outerwear', 'アウター', { families: ['outerwear'] }),
  womens('apparel-bottoms', 'Bottoms', 'ボトムス', { families: ['bottoms'] }),
  womens('accessories', 'Accessories', 'アクセサリー', { families: small }),
  womens('accessories-headwear', 'Headwear', '帽子', { families: ['headwear'] }),

  row('kids', 'Kids', 'キッズ', {
    for: young,
    menu: 'kids',
    subcollections: ['kids-clothing', 'kids-footwear', 'baby'],
  }),
  row('kids-clothing', 'Kids Clothing', 'キッズ ウェア', { for: ['kids'], families: clothes, menu: 'kids' }),
  row('kids-footwear', 'Kids Footwear', 'キッズ フットウェア', {
    for: ['kids'],
    families: ['footwear'],
    menu: 'kids',
  }),
  row('baby', 'Baby', 'ベビー', { for: ['baby'], menu: 'kids' }),

  row('home', 'Home', 'ホーム', {
    families: ['home'],
    for: grown,
    menu: 'home',
    about: ['Things to live with.', '暮らしに寄り添うもの。'],
    subcollections: ['candles', 'tableware', 'textiles'],
  }),
  row('candles', 'Candles & Vases', 'キャンドル＆ベース', { shapes: ['candle', 'vase'], menu: 'home' }),
  row('tableware', 'Mugs & Bottles', 'マグ＆ボトル', { shapes: ['mug', 'bottle'], menu: 'home' }),
  row('textiles', 'Cushions & Throws', 'クッション＆スロー', {
    shapes: ['cushion', 'blanket'],
    for: grown,
    menu: 'home',
  }),
  row('books', 'Books', 'ブック', { types: ['Books'], menu: 'home' }),

  row('slides-and-clogs', 'Slides & Clogs', 'スライド＆クロッグ', {
    types: ['Sandals', 'Clogs'],
    menu: 'footwear',
  }),
  row('bags', 'Bags', 'バッグ', {
    types: ['Bags'],
    for: grown,
    about: ['Carry less, better.', '少なく、良いものを。'],
  }),
  row('eyewear', 'Eyewear', 'アイウェア', { types: ['Eyewear'] }),
  row('denim', 'The Denim Room', 'デニムルーム', {
    types: ['Denim'],
    about: ['Raw, rinsed and well worn.', '生デニムから色落ちまで。'],
  }),
  row('the-linen-edit', 'The Linen Edit', 'リネンセレクション', {
    for: grown,
    fabrics: ['linen'],
    about: ['Light cloth for long days.', '長い一日に、軽やかな布を。'],
  }),
  row('rain-ready', 'Rain Ready', '雨の日に', {
    for: grown,
    families: ['outerwear', 'bags'],
    fabrics: ['nylon'],
  }),
  row('earth-tones', 'Earth Tones', 'アースカラー', {
    for: grown,
    colors: ['Clay', 'Moss', 'Tobacco', 'Olive', 'Rust', 'Camel', 'Sand'],
    about: ['Clay, moss, tobacco: colours that get along.', 'クレイ、モス、タバコ。なじみ合う色。'],
  }),
  row('all-black', 'All Black', 'オールブラック', { for: grown, colors: ['Black', 'Ink'] }),
  row('gifts', 'Gifts', 'ギフト', {
    for: grown,
    priceBelow: 80,
    families: ['headwear', 'accessories', 'home', 'bags'],
    about: ['Small things that land well.', '喜ばれる小さな贈り物。'],
  }),
  row('sale', 'Sale', 'セール', { tag: 'sale', menu: 'sale' }),
  mens('sale', 'Sale', 'セール', { tag: 'sale', menu: 'sale' }),
  womens('sale', 'Sale', 'セール', { tag: 'sale', menu: 'sale' }),
  row('coming-soon', 'Coming Soon', '近日発売', { tag: 'coming-soon' }),
  row('looks', 'Looks', 'ルック', {
    types: ['Look'],
    about: ['Whole outfits, put together by the shop floor.', '店のスタッフが組み合わせたコーディネート。'],
  }),
  row('early-access', 'Early Access', '先行販売', { tag: 'll-ea-checkout__spring-preview' }),
  row('archive-access', 'Archive Access', 'アーカイブ', { tag: 'll-archive-access' }),
  // The recommendations in the bag and on product pages.
  row('cart', 'Recommended', 'おすすめ', {
    for: grown,
    priceBelow: 60,
    families: ['headwear', 'accessories', 'tees', 'home'],
    every: 3,
  }),
  row('gift-bags', 'Gift Bags', 'ギフトバッグ', { types: ['Gift Bags'] }),
  // The longest collection, one whose products are all sold out, and an empty one.
  row('everything', 'Everything', 'すべてのアイテム', {
    for: [...grown, ...young],
    menu: 'new',
    about: [
      'All that we sell, on one long shelf. Take your time: there are more than a thousand things here, from the first pair of socks to the last candle, and a good many coats between the two.',
      'お取り扱いのすべてを、ひとつの長い棚に。靴下からキャンドルまで、千点を超えるアイテムをゆっくりとご覧ください。どこから見ても、どこで終えても、棚はいつでもここにあります。',
    ],
  }),
  row('gone-for-good', 'Gone for Good', '完売アーカイブ', { isSoldOut: true }),
  row('postcards', 'Postcards', 'ポストカード', { types: [] }),
  row('odd-sizes', 'Odd Sizes', 'サイズ限り', { priceBelow: 80, every: 9, hasNoImages: true }),
  // This collection has no products of its own, only subcollections.
  row('gift-guide', 'Gift Guide', 'ギフトガイド', {
    types: [],
    subcollections: ['candles', 'tableware', 'books'],
  }),
];
