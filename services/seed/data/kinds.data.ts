import type { Print } from '@services/pictures/draw/print';
import type { ShapeName } from '@services/pictures/shapes/shapes';
import type { FabricName } from './fabrics.data';
import type { SizeRun } from './sizes.data';

export type Family = 'footwear' | 'tees' | 'tops' | 'outerwear' | 'bottoms' | 'dress' | 'headwear' | 'bags' | 'accessories' | 'home';

type Kind = {
  noun: string;
  japanese: string;
  type: string;
  family: Family;
  /** US dollars, from and to. */
  price: readonly [number, number];
  sizes: SizeRun;
  fabric: FabricName;
  prints?: readonly Print[];
};

/** Every kind of thing the shop sells, by the shape it is drawn with. */
export const kinds = {
  runner: { noun: 'Runner', japanese: 'ランナー', type: 'Sneakers', family: 'footwear', price: [110, 190], sizes: 'shoe', fabric: 'suede' },
  court: { noun: 'Court Low', japanese: 'コート ロー', type: 'Sneakers', family: 'footwear', price: [95, 220], sizes: 'shoe', fabric: 'tumbled' },
  highTop: { noun: 'High', japanese: 'ハイ', type: 'Sneakers', family: 'footwear', price: [75, 140], sizes: 'shoe', fabric: 'canvas' },
  boot: { noun: 'Chelsea Boot', japanese: 'チェルシーブーツ', type: 'Boots', family: 'footwear', price: [180, 380], sizes: 'shoe', fabric: 'leather' },
  clog: { noun: 'Clog', japanese: 'クロッグ', type: 'Clogs', family: 'footwear', price: [120, 175], sizes: 'shoe', fabric: 'suede' },
  loafer: { noun: 'Penny Loafer', japanese: 'ペニーローファー', type: 'Loafers', family: 'footwear', price: [170, 320], sizes: 'shoe', fabric: 'leather' },
  slide: { noun: 'Slide', japanese: 'スライド', type: 'Sandals', family: 'footwear', price: [45, 95], sizes: 'shoe', fabric: 'leather' },
  tee: { noun: 'Tee', japanese: 'Tシャツ', type: 'Tees', family: 'tees', price: [38, 75], sizes: 'letter', fabric: 'jersey', prints: ['plain', 'sun', 'mark', 'arch', 'peaks'] },
  pocketTee: { noun: 'Pocket Tee', japanese: 'ポケットTシャツ', type: 'Tees', family: 'tees', price: [42, 80], sizes: 'letter', fabric: 'jersey', prints: ['plain', 'stripe'] },
  longSleeve: { noun: 'Long Sleeve Tee', japanese: 'ロングスリーブTシャツ', type: 'Tees', family: 'tees', price: [52, 90], sizes: 'letter', fabric: 'jersey', prints: ['stripe', 'plain', 'mark'] },
  tank: { noun: 'Rib Tank', japanese: 'リブタンク', type: 'Tops', family: 'tops', price: [32, 60], sizes: 'letter', fabric: 'jersey' },
  polo: { noun: 'Knit Polo', japanese: 'ニットポロ', type: 'Tops', family: 'tops', price: [88, 165], sizes: 'letter', fabric: 'merino', prints: ['plain', 'block'] },
  shirt: { noun: 'Oxford Shirt', japanese: 'オックスフォードシャツ', type: 'Shirts', family: 'tops', price: [95, 190], sizes: 'letter', fabric: 'poplin', prints: ['plain', 'check', 'plain'] },
  campShirt: { noun: 'Camp Shirt', japanese: 'キャンプシャツ', type: 'Shirts', family: 'tops', price: [98, 175], sizes: 'letter', fabric: 'linen', prints: ['sprigs', 'plain', 'stripe'] },
  crewneck: { noun: 'Crewneck', japanese: 'クルーネック', type: 'Sweatshirts', family: 'tops', price: [88, 150], sizes: 'letter', fabric: 'loopback', prints: ['plain', 'peaks', 'arch', 'mark'] },
  hoodie: { noun: 'Hoodie', japanese: 'フーディー', type: 'Sweatshirts', family: 'tops', price: [98, 180], sizes: 'letter', fabric: 'loopback', prints: ['plain', 'sun', 'mark'] },
  zipHoodie: { noun: 'Zip Hoodie', japanese: 'ジップフーディー', type: 'Sweatshirts', family: 'tops', price: [108, 190], sizes: 'letter', fabric: 'loopback' },
  knit: { noun: 'Crew Sweater', japanese: 'クルーセーター', type: 'Knitwear', family: 'tops', price: [128, 260], sizes: 'letter', fabric: 'merino', prints: ['plain', 'block', 'stripe'] },
  rollneck: { noun: 'Roll Neck', japanese: 'ロールネック', type: 'Knitwear', family: 'tops', price: [138, 270], sizes: 'letter', fabric: 'merino' },
  cardigan: { noun: 'Cardigan', japanese: 'カーディガン', type: 'Knitwear', family: 'tops', price: [148, 290], sizes: 'letter', fabric: 'merino' },
  fleece: { noun: 'Half-Zip Fleece', japanese: 'ハーフジップフリース', type: 'Outerwear', family: 'outerwear', price: [118, 190], sizes: 'letter', fabric: 'nylon' },
  overshirt: { noun: 'Overshirt', japanese: 'オーバーシャツ', type: 'Outerwear', family: 'outerwear', price: [150, 290], sizes: 'letter', fabric: 'twill', prints: ['plain', 'check'] },
  denimJacket: { noun: 'Trucker Jacket', japanese: 'トラッカージャケット', type: 'Outerwear', family: 'outerwear', price: [160, 280], sizes: 'letter', fabric: 'denim' },
  coachJacket: { noun: 'Coach Jacket', japanese: 'コーチジャケット', type: 'Outerwear', family: 'outerwear', price: [128, 220], sizes: 'letter', fabric: 'nylon' },
  bomber: { noun: 'Bomber', japanese: 'ボンバージャケット', type: 'Outerwear', family: 'outerwear', price: [190, 360], sizes: 'letter', fabric: 'nylon' },
  puffer: { noun: 'Down Jacket', japanese: 'ダウンジャケット', type: 'Outerwear', family: 'outerwear', price: [240, 480], sizes: 'letter', fabric: 'down' },
  gilet: { noun: 'Down Vest', japanese: 'ダウンベスト', type: 'Outerwear', family: 'outerwear', price: [160, 290], sizes: 'letter', fabric: 'down' },
  parka: { noun: 'Parka', japanese: 'パーカ', type: 'Outerwear', family: 'outerwear', price: [280, 560], sizes: 'letter', fabric: 'nylon' },
  coat: { noun: 'Overcoat', japanese: 'オーバーコート', type: 'Outerwear', family: 'outerwear', price: [390, 720], sizes: 'tailored', fabric: 'wool' },
  trousers: { noun: 'Pleated Trouser', japanese: 'プリーツトラウザー', type: 'Trousers', family: 'bottoms', price: [140, 280], sizes: 'tailored', fabric: 'wool' },
  wideTrousers: { noun: 'Wide Trouser', japanese: 'ワイドトラウザー', type: 'Trousers', family: 'bottoms', price: [130, 260], sizes: 'letter', fabric: 'linen' },
  chinos: { noun: 'Chino', japanese: 'チノ', type: 'Trousers', family: 'bottoms', price: [98, 170], sizes: 'waist', fabric: 'twill' },
  jeans: { noun: 'Straight Jean', japanese: 'ストレートジーン', type: 'Denim', family: 'bottoms', price: [128, 240], sizes: 'waist', fabric: 'denim' },
  wideJeans: { noun: 'Wide Jean', japanese: 'ワイドジーン', type: 'Denim', family: 'bottoms', price: [138, 250], sizes: 'waist', fabric: 'denim' },
  cargos: { noun: 'Cargo Pant', japanese: 'カーゴパンツ', type: 'Trousers', family: 'bottoms', price: [118, 210], sizes: 'letter', fabric: 'twill' },
  sweatpants: { noun: 'Sweatpant', japanese: 'スウェットパンツ', type: 'Sweatpants', family: 'bottoms', price: [88, 140], sizes: 'letter', fabric: 'loopback' },
  trackPants: { noun: 'Track Pant', japanese: 'トラックパンツ', type: 'Sweatpants', family: 'bottoms', price: [85, 150], sizes: 'letter', fabric: 'nylon' },
  leggings: { noun: 'Legging', japanese: 'レギンス', type: 'Sweatpants', family: 'bottoms', price: [68, 110], sizes: 'letter', fabric: 'jersey' },
  shorts: { noun: 'Sweat Short', japanese: 'スウェットショーツ', type: 'Shorts', family: 'bottoms', price: [58, 98], sizes: 'letter', fabric: 'loopback' },
  chinoShorts: { noun: 'Chino Short', japanese: 'チノショーツ', type: 'Shorts', family: 'bottoms', price: [78, 130], sizes: 'waist', fabric: 'twill' },
  cargoShorts: { noun: 'Cargo Short', japanese: 'カーゴショーツ', type: 'Shorts', family: 'bottoms', price: [88, 140], sizes: 'letter', fabric: 'twill' },
  skirt: { noun: 'Pleated Skirt', japanese: 'プリーツスカート', type: 'Skirts', family: 'bottoms', price: [110, 230], sizes: 'letter', fabric: 'wool', prints: ['plain', 'check'] },
  slipDress: { noun: 'Slip Dress', japanese: 'スリップドレス', type: 'Dresses', family: 'dress', price: [140, 320], sizes: 'letter', fabric: 'satin', prints: ['plain', 'sprigs'] },
  knitDress: { noun: 'Rib Knit Dress', japanese: 'リブニットドレス', type: 'Dresses', family: 'dress', price: [150, 290], sizes: 'letter', fabric: 'merino' },
  bodysuit: { noun: 'Bodysuit', japanese: 'ボディスーツ', type: 'Baby', family: 'tops', price: [28, 45], sizes: 'baby', fabric: 'jersey', prints: ['stripe', 'plain', 'sprigs'] },
  cap: { noun: 'Six-Panel Cap', japanese: '6パネルキャップ', type: 'Caps', family: 'headwear', price: [38, 65], sizes: 'one', fabric: 'twill' },
  beanie: { noun: 'Rib Beanie', japanese: 'リブビーニー', type: 'Beanies', family: 'headwear', price: [32, 70], sizes: 'one', fabric: 'merino' },
  bucketHat: { noun: 'Bucket Hat', japanese: 'バケットハット', type: 'Hats', family: 'headwear', price: [45, 85], sizes: 'hat', fabric: 'canvas', prints: ['plain', 'check', 'sprigs'] },
  tote: { noun: 'Tote', japanese: 'トート', type: 'Bags', family: 'bags', price: [48, 140], sizes: 'one', fabric: 'canvas', prints: ['arch', 'plain', 'sun', 'peaks'] },
  backpack: { noun: 'Backpack', japanese: 'バックパック', type: 'Bags', family: 'bags', price: [98, 240], sizes: 'one', fabric: 'nylon' },
  crossbody: { noun: 'Shoulder Bag', japanese: 'ショルダーバッグ', type: 'Bags', family: 'bags', price: [160, 420], sizes: 'one', fabric: 'leather' },
  giftBag: { noun: 'Gift Bag Set', japanese: 'ギフトバッグセット', type: 'Gift Bags', family: 'accessories', price: [6, 14], sizes: 'one', fabric: 'paper' },
  socks: { noun: 'Sport Sock', japanese: 'スポーツソックス', type: 'Socks', family: 'accessories', price: [14, 28], sizes: 'sock', fabric: 'jersey' },
  scarf: { noun: 'Fringe Scarf', japanese: 'フリンジスカーフ', type: 'Accessories', family: 'accessories', price: [68, 160], sizes: 'one', fabric: 'merino', prints: ['plain', 'check'] },
  belt: { noun: 'Belt', japanese: 'ベルト', type: 'Accessories', family: 'accessories', price: [68, 140], sizes: 'waist', fabric: 'leather' },
  sunglasses: { noun: 'Sunglasses', japanese: 'サングラス', type: 'Eyewear', family: 'accessories', price: [120, 290], sizes: 'one', fabric: 'acetate' },
  wallet: { noun: 'Card Holder', japanese: 'カードホルダー', type: 'Accessories', family: 'accessories', price: [58, 130], sizes: 'one', fabric: 'leather' },
  mug: { noun: 'Mug', japanese: 'マグ', type: 'Home', family: 'home', price: [22, 40], sizes: 'one', fabric: 'stoneware' },
  candle: { noun: 'Scented Candle', japanese: 'キャンドル', type: 'Home', family: 'home', price: [42, 78], sizes: 'candle', fabric: 'wax' },
  cushion: { noun: 'Cushion', japanese: 'クッション', type: 'Home', family: 'home', price: [55, 120], sizes: 'cushion', fabric: 'linen', prints: ['plain', 'stripe', 'sprigs', 'check'] },
  vase: { noun: 'Vase', japanese: 'ベース', type: 'Home', family: 'home', price: [60, 140], sizes: 'one', fabric: 'stoneware' },
  bottle: { noun: 'Bottle', japanese: 'ボトル', type: 'Home', family: 'home', price: [32, 52], sizes: 'one', fabric: 'steel' },
  book: { noun: 'Photo Book', japanese: '写真集', type: 'Books', family: 'home', price: [38, 80], sizes: 'one', fabric: 'paper' },
  blanket: { noun: 'Throw', japanese: 'スロー', type: 'Home', family: 'home', price: [120, 290], sizes: 'one', fabric: 'merino', prints: ['plain', 'check'] },
} as const satisfies Record<ShapeName, Kind>;
