import type { Print } from '@services/image-host/draw/print';
import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { FabricName } from './fabrics.data';
import type { SizeRun } from './sizes.data';

export type Family =
  | 'footwear'
  | 'tees'
  | 'tops'
  | 'outerwear'
  | 'bottoms'
  | 'dress'
  | 'headwear'
  | 'bags'
  | 'accessories'
  | 'home';

/** The lowest and the highest price are in US dollars. */
const kind = (
  noun: string,
  japanese: string,
  type: string,
  family: Family,
  minPrice: number,
  maxPrice: number,
  sizes: SizeRun,
  fabric: FabricName,
) => ({ noun, japanese, type, family, minPrice, maxPrice, sizes, fabric });

/** The kinds of products, by the shape that they have in images. */
export const kinds: Readonly<Record<ShapeName, ReturnType<typeof kind>>> = {
  runner: kind('Runner', 'ランナー', 'Sneakers', 'footwear', 110, 190, 'shoe', 'suede'),
  court: kind('Court Low', 'コート ロー', 'Sneakers', 'footwear', 95, 220, 'shoe', 'tumbled'),
  highTop: kind('High', 'ハイ', 'Sneakers', 'footwear', 75, 140, 'shoe', 'canvas'),
  boot: kind('Chelsea Boot', 'チェルシーブーツ', 'Boots', 'footwear', 180, 380, 'shoe', 'leather'),
  clog: kind('Clog', 'クロッグ', 'Clogs', 'footwear', 120, 175, 'shoe', 'suede'),
  loafer: kind('Penny Loafer', 'ペニーローファー', 'Loafers', 'footwear', 170, 320, 'shoe', 'leather'),
  slide: kind('Slide', 'スライド', 'Sandals', 'footwear', 45, 95, 'shoe', 'leather'),
  tee: kind('Tee', 'Tシャツ', 'Tees', 'tees', 38, 75, 'letter', 'jersey'),
  pocketTee: kind('Pocket Tee', 'ポケットTシャツ', 'Tees', 'tees', 42, 80, 'letter', 'jersey'),
  longSleeve: kind('Long Sleeve Tee', 'ロングスリーブTシャツ', 'Tees', 'tees', 52, 90, 'letter', 'jersey'),
  tank: kind('Rib Tank', 'リブタンク', 'Tops', 'tops', 32, 60, 'letter', 'jersey'),
  polo: kind('Knit Polo', 'ニットポロ', 'Tops', 'tops', 88, 165, 'letter', 'merino'),
  shirt: kind('Oxford Shirt', 'オックスフォードシャツ', 'Shirts', 'tops', 95, 190, 'letter', 'poplin'),
  campShirt: kind('Camp Shirt', 'キャンプシャツ', 'Shirts', 'tops', 98, 175, 'letter', 'linen'),
  crewneck: kind('Crewneck', 'クルーネック', 'Sweatshirts', 'tops', 88, 150, 'letter', 'loopback'),
  hoodie: kind('Hoodie', 'フーディー', 'Sweatshirts', 'tops', 98, 180, 'letter', 'loopback'),
  zipHoodie: kind('Zip Hoodie', 'ジップフーディー', 'Sweatshirts', 'tops', 108, 190, 'letter', 'loopback'),
  knit: kind('Crew Sweater', 'クルーセーター', 'Knitwear', 'tops', 128, 260, 'letter', 'merino'),
  rollneck: kind('Roll Neck', 'ロールネック', 'Knitwear', 'tops', 138, 270, 'letter', 'merino'),
  cardigan: kind('Cardigan', 'カーディガン', 'Knitwear', 'tops', 148, 290, 'letter', 'merino'),
  fleece: kind(
    'Half-Zip Fleece',
    'ハーフジップフリース',
    'Outerwear',
    'outerwear',
    118,
    190,
    'letter',
    'nylon',
  ),
  overshirt: kind('Overshirt', 'オーバーシャツ', 'Outerwear', 'outerwear', 150, 290, 'letter', 'twill'),
  denimJacket: kind(
    'Trucker Jacket',
    'トラッカージャケット',
    'Outerwear',
    'outerwear',
    160,
    280,
    'letter',
    'denim',
  ),
  coachJacket: kind(
    'Coach Jacket',
    'コーチジャケット',
    'Outerwear',
    'outerwear',
    128,
    220,
    'letter',
    'nylon',
  ),
  bomber: kind('Bomber', 'ボンバージャケット', 'Outerwear', 'outerwear', 190, 360, 'letter', 'nylon'),
  puffer: kind('Down Jacket', 'ダウンジャケット', 'Outerwear', 'outerwear', 240, 480, 'letter', 'down'),
  gilet: kind('Down Vest', 'ダウンベスト', 'Outerwear', 'outerwear', 160, 290, 'letter', 'down'),
  parka: kind('Parka', 'パーカ', 'Outerwear', 'outerwear', 280, 560, 'letter', 'nylon'),
  coat: kind('Overcoat', 'オーバーコート', 'Outerwear', 'outerwear', 390, 720, 'tailored', 'wool'),
  trousers: kind(
    'Pleated Trouser',
    'プリーツトラウザー',
    'Trousers',
    'bottoms',
    140,
    280,
    'tailored',
    'wool',
  ),
  wideTrousers: kind('Wide Trouser', 'ワイドトラウザー', 'Trousers', 'bottoms', 130, 260, 'letter', 'linen'),
  chinos: kind('Chino', 'チノ', 'Trousers', 'bottoms', 98, 170, 'waist', 'twill'),
  jeans: kind('Straight Jean', 'ストレートジーン', 'Denim', 'bottoms', 128, 240, 'waist', 'denim'),
  wideJeans: kind('Wide Jean', 'ワイドジーン', 'Denim', 'bottoms', 138, 250, 'waist', 'denim'),
  cargos: kind('Cargo Pant', 'カーゴパンツ', 'Trousers', 'bottoms', 118, 210, 'letter', 'twill'),
  sweatpants: kind('Sweatpant', 'スウェットパンツ', 'Sweatpants', 'bottoms', 88, 140, 'letter', 'loopback'),
  trackPants: kind('Track Pant', 'トラックパンツ', 'Sweatpants', 'bottoms', 85, 150, 'letter', 'nylon'),
  leggings: kind('Legging', 'レギンス', 'Sweatpants', 'bottoms', 68, 110, 'letter', 'jersey'),
  shorts: kind('Sweat Short', 'スウェットショーツ', 'Shorts', 'bottoms', 58, 98, 'letter', 'loopback'),
  chinoShorts: kind('Chino Short', 'チノショーツ', 'Shorts', 'bottoms', 78, 130, 'waist', 'twill'),
  cargoShorts: kind('Cargo Short', 'カーゴショーツ', 'Shorts', 'bottoms', 88, 140, 'letter', 'twill'),
  skirt: kind('Pleated Skirt', 'プリーツスカート', 'Skirts', 'bottoms', 110, 230, 'letter', 'wool'),
  slipDress: kind('Slip Dress', 'スリップドレス', 'Dresses', 'dress', 140, 320, 'letter', 'satin'),
  knitDress: kind('Rib Knit Dress', 'リブニットドレス', 'Dresses', 'dress', 150, 290, 'letter', 'merino'),
  bodysuit: kind('Bodysuit', 'ボディスーツ', 'Baby', 'tops', 28, 45, 'baby', 'jersey'),
  cap: kind('Six-Panel Cap', '6パネルキャップ', 'Caps', 'headwear', 38, 65, 'one', 'twill'),
  beanie: kind('Rib Beanie', 'リブビーニー', 'Beanies', 'headwear', 32, 70, 'one', 'merino'),
  bucketHat: kind('Bucket Hat', 'バケットハット', 'Hats', 'headwear', 45, 85, 'hat', 'canvas'),
  tote: kind('Tote', 'トート', 'Bags', 'bags', 48, 140, 'one', 'canvas'),
  backpack: kind('Backpack', 'バックパック', 'Bags', 'bags', 98, 240, 'one', 'nylon'),
  crossbody: kind('Shoulder Bag', 'ショルダーバッグ', 'Bags', 'bags', 160, 420, 'one', 'leather'),
  giftBag: kind('Gift Bag Set', 'ギフトバッグセット', 'Gift Bags', 'accessories', 6, 14, 'one', 'paper'),
  socks: kind('Sport Sock', 'スポーツソックス', 'Socks', 'accessories', 14, 28, 'sock', 'jersey'),
  scarf: kind('Fringe Scarf', 'フリンジスカーフ', 'Accessories', 'accessories', 68, 160, 'one', 'merino'),
  belt: kind('Belt', 'ベルト', 'Accessories', 'accessories', 68, 140, 'waist', 'leather'),
  sunglasses: kind('Sunglasses', 'サングラス', 'Eyewear', 'accessories', 120, 290, 'one', 'acetate'),
  wallet: kind('Card Holder', 'カードホルダー', 'Accessories', 'accessories', 58, 130, 'one', 'leather'),
  mug: kind('Mug', 'マグ', 'Home', 'home', 22, 40, 'one', 'stoneware'),
  candle: kind('Scented Candle', 'キャンドル', 'Home', 'home', 42, 78, 'candle', 'wax'),
  cushion: kind('Cushion', 'クッション', 'Home', 'home', 55, 120, 'cushion', 'linen'),
  vase: kind('Vase', 'ベース', 'Home', 'home', 60, 140, 'one', 'stoneware'),
  bottle: kind('Bottle', 'ボトル', 'Home', 'home', 32, 52, 'one', 'steel'),
  book: kind('Photo Book', '写真集', 'Books', 'home', 38, 80, 'one', 'paper'),
  blanket: kind('Throw', 'スロー', 'Home', 'home', 120, 290, 'one', 'merino'),
};

/** The prints of the kinds that have any. A repeated one is more frequent. */
export const printsOfKinds: { readonly [shape in ShapeName]?: readonly Print[] } = {
  tee: ['plain', 'sun', 'mark', 'arch', 'peaks'],
  pocketTee: ['plain', 'stripe'],
  longSleeve: ['stripe', 'plain', 'mark'],
  polo: ['plain', 'block'],
  shirt: ['plain', 'check', 'plain'],
  campShirt: ['sprigs', 'plain', 'stripe'],
  crewneck: ['plain', 'peaks', 'arch', 'mark'],
  hoodie: ['plain', 'sun', 'mark'],
  knit: ['plain', 'block', 'stripe'],
  overshirt: ['plain', 'check'],
  skirt: ['plain', 'check'],
  slipDress: ['plain', 'sprigs'],
  bodysuit: ['stripe', 'plain', 'sprigs'],
  bucketHat: ['plain', 'check', 'sprigs'],
  tote: ['arch', 'plain', 'sun', 'peaks'],
  scarf: ['plain', 'check'],
  cushion: ['plain', 'stripe', 'sprigs', 'check'],
  blanket: ['plain', 'check'],
};
