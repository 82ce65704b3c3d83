import type { LocalizedText } from '../localizedText';

/**
 * A row of a menu. "to" is a path of the web site: "collections/…", "products/…", "pages/…", "blogs/…". Some titles
 * have a special meaning to the app: "Grid", "Carousel", "Brands", "2-Featured | …" (with the collection's 2nd image).
 */
export type MenuRow = {
  title: LocalizedText;
  to?: string;
  tags?: readonly string[];
  items?: readonly MenuRow[];
};

const row = (english: string, japanese: string, to?: string, items?: readonly MenuRow[]): MenuRow => ({
  title: [english, japanese],
  ...(to && { to }),
  ...(items && { items }),
});
/** The app recognizes these titles, so they are the same in every language. */
const block = (title: string, items: readonly MenuRow[]): MenuRow => ({ title: [title, title], items });
const collection = (handle: string, english: string, japanese: string) =>
  row(english, japanese, `collections/${handle}`);
const featured = (handle: string, image: number, english: string, japanese: string): MenuRow => ({
  title: [`${image}-Featured | ${english}`, `${image}-Featured | ${japanese}`],
  to: `collections/${handle}`,
});
const brands = row('Brands', 'Brands');

const department = (name: 'mens' | 'womens', clothing: readonly MenuRow[]): readonly MenuRow[] => [
  collection(`${name}-new-arrivals`, 'New Arrivals', '新着アイテム'),
  row('Footwear', 'フットウェア', `collections/${name}-footwear`, [
    collection(`${name}-footwear`, 'All Footwear', 'すべてのフットウェア'),
    collection(`${name}-sneakers`, 'Sneakers', 'スニーカー'),
    collection(`${name}-boots`, 'Boots & Loafers', 'ブーツ＆ローファー'),
    collection('slides-and-clogs', 'Slides & Clogs', 'スライド＆クロッグ'),
  ]),
  row('Clothing', 'ウェア', `collections/${name}-apparel`, [
    collection(`${name}-apparel`, 'All Clothing', 'すべてのウェア'),
    ...clothing,
  ]),
  row('Accessories', 'アクセサリー', `collections/${name}-accessories`, [
    collection(`${name}-accessories`, 'All Accessories', 'すべてのアクセサリー'),
    collection(name === 'mens' ? 'mens-accessories-hats' : 'womens-accessories-headwear', 'Headwear', '帽子'),
    { ...collection(`${name}-accessories`, 'Beanies', 'ビーニー'), tags: ['beanie'] },
    collection('bags', 'Bags', 'バッグ'),
    collection('eyewear', 'Eyewear', 'アイウェア'),
  ]),
  brands,
  collection(`${name}-sale`, 'Sale', 'セール'),
];

/** The shop's menus, by handle. */
export const menus: Readonly<Record<string, readonly MenuRow[]>> = {
  'shop-new': [
    featured('new-arrivals', 1, 'Just Landed', '入荷したばかり'),
    collection('mens-new-arrivals', 'New for Men', 'メンズの新作'),
    collection('womens-new-arrivals', 'New for Women', 'ウィメンズの新作'),
    collection('kids-latest', 'New for Kids', 'キッズの新作'),
    block('Grid', [
      collection('featured-footwear', 'Featured Footwear', '注目のフットウェア'),
      collection('the-linen-edit', 'The Linen Edit', 'リネンセレクション'),
      collection('earth-tones', 'Earth Tones', 'アースカラー'),
      collection('denim', 'The Denim Room', 'デニムルーム'),
    ]),
    collection('coming-soon', 'Coming Soon', '近日発売'),
    collection('looks', 'Looks', 'ルック'),
    brands,
    block('Carousel', [
      collection('bags', 'Bags', 'バッグ'),
      collection('home', 'Home', 'ホーム'),
      collection('gifts', 'Gifts', 'ギフト'),
      collection('all-black', 'All Black', 'オールブラック'),
    ]),
  ],
  'shop-men': [
    featured('mens-footwear', 2, 'On Foot', '足もとから'),
    ...department('mens', [
      collection('mens-apparel-tees', 'Tees', 'Tシャツ'),
      collection('mens-apparel-shirts', 'Shirts & Polos', 'シャツ＆ポロ'),
      collection('mens-apparel-sweats', 'Sweats', 'スウェット'),
      collection('mens-apparel-knitwear', 'Knitwear', 'ニット'),
      collection('mens-apparel-outerwear', 'Outerwear', 'アウター'),
      collection('mens-apparel-bottoms', 'Bottoms', 'ボトムス'),
    ]),
    block('Grid', [
      collection('mens-apparel-outerwear', 'Layers', 'レイヤード'),
      collection('denim', 'Denim', 'デニム'),
    ]),
  ],
  'shop-women': [
    featured('womens-dresses', 1, 'One and Done', '一枚で決まる'),
    ...department('womens', [
      collection('womens-dresses', 'Dresses', 'ドレス'),
      collection('womens-apparel-tees', 'Tees', 'Tシャツ'),
      collection('womens-apparel-tops', 'Tops & Knits', 'トップス＆ニット'),
      collection('womens-apparel-outerwear', 'Outerwear', 'アウター'),
      collection('womens-apparel-bottoms', 'Bottoms', 'ボトムス'),
    ]),
    block('Grid', [
      collection('womens-apparel-tops', 'Soft Knits', '柔らかなニット'),
      collection('bags', 'Shoulder Bags', 'ショルダーバッグ'),
    ]),
  ],
  'shop-kids': [
    featured('kids', 3, 'Small Sizes', '小さなサイズ'),
    collection('kids-latest', 'New In', '新着'),
    collection('kids-clothing', 'Clothing', 'ウェア'),
    collection('kids-footwear', 'Footwear', 'フットウェア'),
    collection('baby', 'Baby', 'ベビー'),
    collection('corla-baby', 'Corla Baby', 'Corla ベビー'),
    brands,
  ],
  'shop-home': [
    featured('home', 3, 'Things to Live With', '暮らしのもの'),
    collection('home', 'All Home', 'すべてのホーム'),
    collection('candles', 'Candles & Vases', 'キャンドル＆ベース'),
    collection('tableware', 'Mugs & Bottles', 'マグ＆ボトル'),
    collection('textiles', 'Cushions & Throws', 'クッション＆スロー'),
    collection('books', 'Books', 'ブック'),
    collection('gifts', 'Gifts', 'ギフト'),
  ],
  '2024-secondary': [
    row('Stores', '店舗', 'pages/locations'),
    row('Gift Cards', 'ギフトカード', 'pages/gift-cards'),
    row('The Journal', 'ジャーナル', 'blogs/journal'),
    row('Chat With Us', 'チャットで相談', 'chat'),
  ],
  '3-0-shop': [
    collection('new-arrivals', 'New Arrivals', '新着アイテム'),
    collection('mens', 'Men', 'メンズ'),
    collection('womens', 'Women', 'ウィメンズ'),
    collection('kids', 'Kids', 'キッズ'),
    brands,
  ],
  'related-new': [
    collection('new-arrivals', 'All', 'すべて'),
    collection('mens-new-arrivals', 'Men', 'メンズ'),
    collection('womens-new-arrivals', 'Women', 'ウィメンズ'),
    collection('kids-latest', 'Kids', 'キッズ'),
  ],
  'related-clean-out': [
    collection('denim', 'Denim', 'デニム'),
    collection('mens-sale', 'Men', 'メンズ'),
    collection('odd-sizes', 'Odd Sizes', 'サイズ限り'),
  ],
  'related-footwear': [
    collection('mens-footwear', 'Men', 'メンズ'),
    collection('womens-footwear', 'Women', 'ウィメンズ'),
    collection('mens-sneakers', 'Sneakers', 'スニーカー'),
    collection('slides-and-clogs', 'Slides', 'スライド'),
    collection('mens-boots', 'Boots', 'ブーツ'),
  ],
  'related-mens': [
    collection('mens-apparel', 'All', 'すべて'),
    collection('mens-apparel-tees', 'Tees', 'Tシャツ'),
    collection('mens-apparel-sweats', 'Sweats', 'スウェット'),
    collection('mens-apparel-outerwear', 'Outerwear', 'アウター'),
    collection('mens-apparel-bottoms', 'Bottoms', 'ボトムス'),
    collection('mens-accessories', 'Accessories', 'アクセサリー'),
  ],
  'related-womens': [
    collection('womens-apparel', 'All', 'すべて'),
    collection('womens-dresses', 'Dresses', 'ドレス'),
    collection('womens-apparel-tops', 'Tops', 'トップス'),
    collection('womens-apparel-outerwear', 'Outerwear', 'アウター'),
    collection('womens-apparel-bottoms', 'Bottoms', 'ボトムス'),
    collection('womens-accessories', 'Accessories', 'アクセサリー'),
  ],
  'related-kids': [
    collection('kids', 'All', 'すべて'),
    collection('kids-clothing', 'Clothing', 'ウェア'),
    collection('kids-footwear', 'Footwear', 'フットウェア'),
    collection('baby', 'Baby', 'ベビー'),
  ],
  'related-home': [
    collection('home', 'All', 'すべて'),
    collection('candles', 'Candles', 'キャンドル'),
    collection('tableware', 'Mugs', 'マグ'),
    collection('textiles', 'Textiles', 'テキスタイル'),
    collection('books', 'Books', 'ブック'),
  ],
  'related-sale': [
    collection('sale', 'All', 'すべて'),
    collection('mens-sale', 'Men', 'メンズ'),
    collection('womens-sale', 'Women', 'ウィメンズ'),
  ],
};

/** The tabs of the shop with their menus. Their titles are English in Japan too, as is common there. */
export const shopTabs: readonly { menu: string; title: string }[] = [
  { menu: 'shop-new', title: 'New' },
  { menu: 'shop-men', title: 'Men' },
  { menu: 'shop-women', title: 'Women' },
  { menu: 'shop-kids', title: 'Kids' },
  { menu: 'shop-home', title: 'Home' },
];
