import type { ShapeName } from '@services/pictures/shapes/shapes';

export type Audience = 'mens' | 'wmns' | 'unisex' | 'kids' | 'baby';

/** What a maker is known for: whom it dresses, and with what. A maker is given one of these. */
export const lines: readonly { audience: Audience; shapes: readonly ShapeName[] }[] = [
  { audience: 'unisex', shapes: ['runner', 'court', 'highTop', 'runner', 'slide', 'socks'] },
  { audience: 'mens', shapes: ['hoodie', 'tee', 'cargos', 'crewneck', 'coachJacket', 'cap', 'sweatpants', 'longSleeve', 'zipHoodie', 'wideJeans', 'shorts'] },
  { audience: 'wmns', shapes: ['slipDress', 'knitDress', 'skirt', 'cardigan', 'wideTrousers', 'tank', 'coat', 'crossbody', 'rollneck'] },
  { audience: 'mens', shapes: ['shirt', 'trousers', 'coat', 'knit', 'polo', 'loafer', 'chinos', 'overshirt', 'campShirt', 'belt'] },
  { audience: 'unisex', shapes: ['parka', 'fleece', 'puffer', 'gilet', 'backpack', 'beanie', 'boot', 'bottle', 'trackPants'] },
  { audience: 'wmns', shapes: ['runner', 'boot', 'loafer', 'court', 'clog'] },
  { audience: 'mens', shapes: ['jeans', 'denimJacket', 'pocketTee', 'wideJeans', 'overshirt', 'chinoShorts', 'boot'] },
  { audience: 'unisex', shapes: ['tote', 'crossbody', 'wallet', 'sunglasses', 'backpack', 'belt'] },
  { audience: 'kids', shapes: ['tee', 'hoodie', 'runner', 'sweatpants', 'puffer', 'highTop', 'cap', 'longSleeve', 'backpack'] },
  { audience: 'wmns', shapes: ['tee', 'hoodie', 'leggings', 'sweatpants', 'crewneck', 'tank', 'shorts', 'bomber', 'socks'] },
  { audience: 'unisex', shapes: ['mug', 'candle', 'vase', 'cushion', 'blanket', 'book'] },
  { audience: 'mens', shapes: ['runner', 'court', 'highTop', 'clog', 'boot'] },
  { audience: 'wmns', shapes: ['jeans', 'campShirt', 'denimJacket', 'knit', 'shirt', 'wideJeans', 'overshirt'] },
  { audience: 'baby', shapes: ['bodysuit', 'blanket', 'beanie', 'socks'] },
  { audience: 'unisex', shapes: ['beanie', 'scarf', 'bucketHat', 'cap', 'socks', 'sunglasses'] },
  { audience: 'mens', shapes: ['fleece', 'bomber', 'cargoShorts', 'trackPants', 'gilet', 'tee', 'bucketHat'] },
];

/** The house's own label makes a little of everything. */
export const houseLine: readonly (readonly [Audience, readonly ShapeName[]])[] = [
  ['mens', ['hoodie', 'tee', 'crewneck', 'sweatpants', 'overshirt', 'knit', 'longSleeve', 'chinos', 'puffer', 'campShirt', 'polo']],
  ['wmns', ['hoodie', 'tee', 'cardigan', 'slipDress', 'wideTrousers', 'coat', 'tank', 'skirt']],
  ['unisex', ['runner', 'court', 'cap', 'tote', 'socks', 'beanie', 'candle', 'mug', 'giftBag']],
  ['kids', ['hoodie', 'tee', 'sweatpants', 'runner', 'puffer']],
  ['baby', ['bodysuit', 'blanket', 'beanie']],
];
