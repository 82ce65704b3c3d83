import type { Audience } from './lines.data';

/** The shop's outfits. For each shape, the first fitting product after the index `from` is taken. */
export const lookRows: readonly (readonly [
  name: string,
  audience: Audience,
  shapes: readonly string[],
  from: number,
])[] = [
  ['Sunday Market', 'mens', ['campShirt', 'chinoShorts', 'clog', 'sunglasses'], 0],
  ['Platform Nine', 'mens', ['overshirt', 'chinos', 'court', 'cap'], 40],
  ['Low Tide', 'wmns', ['cardigan', 'wideTrousers', 'slide', 'tote'], 80],
  ['Second Coffee', 'wmns', ['knit', 'jeans', 'loafer', 'crossbody'], 120],
  ['First Frost', 'mens', ['puffer', 'cargos', 'boot', 'beanie'], 160],
  ['Night Bus', 'mens', ['hoodie', 'wideJeans', 'runner', 'cap'], 200],
  ['Garden Wall', 'wmns', ['shirt', 'skirt', 'court', 'bucketHat'], 240],
  ['Matinee', 'wmns', ['coat', 'wideTrousers', 'boot', 'scarf'], 280],
  ['Recess', 'kids', ['hoodie', 'sweatpants', 'runner', 'cap'], 0],
  ['Field Notes', 'mens', ['fleece', 'trackPants', 'runner', 'backpack'], 320],
  ['Long Weekend', 'mens', ['tee', 'shorts', 'slide', 'tote'], 360],
  ['Office Hours', 'mens', ['rollneck', 'trousers', 'loafer', 'belt'], 400],
];
