import type { ShapeName } from '@services/image-host/shapes/shapes';

export type Audience = 'mens' | 'wmns' | 'unisex' | 'kids' | 'baby';

/** The lines of brands: each defines for whom a brand makes products, and which ones. */
export const productLines = {
  sneakers: { audience: 'unisex', shapes: ['runner', 'court', 'highTop', 'runner', 'slide', 'socks'] },
  street: {
    audience: 'mens',
    shapes: [
      'hoodie',
      'tee',
      'cargos',
      'crewneck',
      'coachJacket',
      'cap',
      'sweatpants',
      'longSleeve',
      'zipHoodie',
      'wideJeans',
      'shorts',
    ],
  },
  womens: {
    audience: 'wmns',
    shapes: [
      'slipDress',
      'knitDress',
      'skirt',
      'cardigan',
      'wideTrousers',
      'tank',
      'coat',
      'crossbody',
      'rollneck',
    ],
  },
  tailored: {
    audience: 'mens',
    shapes: [
      'shirt',
      'trousers',
      'coat',
      'knit',
      'polo',
      'loafer',
      'chinos',
      'overshirt',
      'campShirt',
      'belt',
    ],
  },
  outdoor: {
    audience: 'unisex',
    shapes: ['parka', 'fleece', 'puffer', 'gilet', 'backpack', 'beanie', 'boot', 'bottle', 'trackPants'],
  },
  womensShoes: { audience: 'wmns', shapes: ['runner', 'boot', 'loafer', 'court', 'clog'] },
  denim: {
    audience: 'mens',
    shapes: ['jeans', 'denimJacket', 'pocketTee', 'wideJeans', 'overshirt', 'chinoShorts', 'boot'],
  },
  leather: { audience: 'unisex', shapes: ['tote', 'crossbody', 'wallet', 'sunglasses', 'backpack', 'belt'] },
  kids: {
    audience: 'kids',
    shapes: ['tee', 'hoodie', 'runner', 'sweatpants', 'puffer', 'highTop', 'cap', 'longSleeve', 'backpack'],
  },
  active: {
    audience: 'wmns',
    shapes: ['tee', 'hoodie', 'leggings', 'sweatpants', 'crewneck', 'tank', 'shorts', 'bomber', 'socks'],
  },
  home: { audience: 'unisex', shapes: ['mug', 'candle', 'vase', 'cushion', 'blanket', 'book'] },
  mensShoes: { audience: 'mens', shapes: ['runner', 'court', 'highTop', 'clog', 'boot'] },
  weekend: {
    audience: 'wmns',
    shapes: ['jeans', 'campShirt', 'denimJacket', 'knit', 'shirt', 'wideJeans', 'overshirt'],
  },
  baby: { audience: 'baby', shapes: ['bodysuit', 'blanket', 'beanie', 'socks'] },
  headwear: { audience: 'unisex', shapes: ['beanie', 'scarf', 'bucketHat', 'cap', 'socks', 'sunglasses'] },
  eyewear: { audience: 'unisex', shapes: ['sunglasses'] },
  workwear: {
    audience: 'mens',
    shapes: ['fleece', 'bomber', 'cargoShorts', 'trackPants', 'gilet', 'tee', 'bucketHat'],
  },
} as const satisfies Record<string, { audience: Audience; shapes: readonly ShapeName[] }>;

export type LineName = keyof typeof productLines;

/** The lines of brands whose names imply what they make. */
export const linesByBrand: Readonly<Record<string, LineName | undefined>> = {
  sundayrunner: 'sneakers',
  pacelaboratory: 'sneakers',
  strideunion: 'mensShoes',
  tesselfootwear: 'womensShoes',
  riverathletic: 'active',
  hoshidenim: 'denim',
  selvage: 'denim',
  '88rivet': 'denim',
  midatlanticknit: 'tailored',
  bellweathermens: 'tailored',
  ravello: 'tailored',
  falkoutdoor: 'outdoor',
  threepeaks: 'outdoor',
  atlasfield: 'outdoor',
  noumbrella: 'outdoor',
  merceroptical: 'eyewear',
  littlecomet: 'kids',
  papercrane: 'home',
  dailypaperweight: 'home',
  glassorchard: 'home',
  barecanvas: 'leather',
  runatveit: 'womens',
  inezcalloway: 'womens',
  keldarowe: 'womens',
  solenne: 'womens',
  orlane: 'womens',
};

/** The products of the retailer's own brand: a few of each kind. */
export const houseShapes: readonly (readonly [Audience, readonly ShapeName[]])[] = [
  [
    'mens',
    [
      'hoodie',
      'tee',
      'crewneck',
      'sweatpants',
      'overshirt',
      'knit',
      'longSleeve',
      'chinos',
      'trousers',
      'shorts',
      'puffer',
      'campShirt',
      'polo',
    ],
  ],
  ['wmns', ['hoodie', 'tee', 'cardigan', 'slipDress', 'wideTrousers', 'coat', 'tank', 'skirt']],
  [
    'unisex',
    [
      'runner',
      'court',
      'slide',
      'cap',
      'tote',
      'backpack',
      'socks',
      'beanie',
      'scarf',
      'candle',
      'mug',
      'giftBag',
    ],
  ],
  ['kids', ['hoodie', 'tee', 'sweatpants', 'runner', 'puffer']],
  ['baby', ['bodysuit', 'blanket', 'beanie']],
];
