import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { StoreHandle } from '@services/vosk/data/stores.data';
import type { ColorName } from './colors.data';
import type { TierHandle } from './customers.data';

type Product = readonly [
  brandIndex: number,
  style: string,
  shape: ShapeName,
  color: ColorName,
  dollars: number,
];

type Options = {
  /** The stores in which winners collect the product. */
  stores?: readonly StoreHandle[];
  /** The only tier whose members may enter. */
  tier?: TierHandle;
  isInternational?: boolean;
};

/**
 * A drawing for a product of the drawings store. It opens and closes on days relative to today. Members enter online,
 * in a store, or choose between the two ("RETAIL").
 */
const drawing = (
  product: Product,
  from: number,
  to: number,
  how: 'ONLINE' | 'IN_STORE' | 'RETAIL',
  options: Options = {},
) => ({ product, from, to, how, ...options });

export const drawingRows = [
  drawing([3, 'Halden Runner First Light', 'runner', 'Apricot', 180], -2, 3, 'ONLINE', {
    isInternational: true,
  }),
  drawing([3, 'Halden Runner Last Light', 'runner', 'Plum', 180], -1, 6, 'RETAIL', {
    stores: ['harbor-street', 'canal-yard', 'lantern-lane'],
  }),
  drawing([18, 'Court Low Nº 9', 'court', 'Chalk', 210], -3, 1, 'IN_STORE', {
    stores: ['harbor-street', 'canal-yard'],
  }),
  drawing([27, 'Kiln High Artist Proof', 'highTop', 'Clay', 160], -1, 4, 'ONLINE', { tier: 'tier__ember' }),
  drawing([27, 'Kiln High Second Firing', 'highTop', 'Pine', 160], -4, 2, 'RETAIL', {
    stores: ['lantern-lane', 'west-terrace'],
    isInternational: true,
  }),
  drawing([41, 'Stratus Runner Overcast', 'runner', 'Mist', 195], 3, 8, 'ONLINE', { isInternational: true }),
  drawing([41, 'Stratus Runner Clearing', 'runner', 'Cobalt', 195], 5, 9, 'IN_STORE', {
    stores: ['canal-yard', 'west-terrace'],
  }),
  drawing([56, 'Esker Chelsea Boot 1 of 300', 'boot', 'Tobacco', 390], 12, 19, 'ONLINE', {
    tier: 'tier__black',
  }),
  drawing([64, 'Vesper Bomber Night Shift', 'bomber', 'Ink', 420], -9, -2, 'RETAIL', {
    stores: ['harbor-street', 'lantern-lane'],
  }),
  drawing([72, 'Weaver Court Low Loom', 'court', 'Butter', 185], -12, -5, 'ONLINE', {
    isInternational: true,
  }),
  drawing([88, 'Noor Runner Lantern', 'runner', 'Mustard', 200], -16, -11, 'ONLINE'),
  drawing([93, 'Fjord Clog Driftwood', 'clog', 'Sand', 175], -40, -33, 'IN_STORE', {
    stores: ['harbor-street', 'canal-yard'],
  }),
  drawing([12, 'Caravel Tote Nº 1', 'tote', 'Clay', 240], -1, 8, 'RETAIL', {
    stores: ['harbor-street', 'canal-yard', 'west-terrace'],
  }),
];
