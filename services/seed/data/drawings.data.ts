import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { StoreHandle } from '@services/vosk/data/stores.data';
import type { ColorName } from './colors.data';
import type { TierHandle } from './customers.data';

/** A drawing for a product of the drawings store. If it has stores, winners collect the product there. */
type DrawingRow = {
  product: readonly [brandIndex: number, style: string, shape: ShapeName, color: ColorName, dollars: number];
  /** The days on which the drawing opens and closes, relative to today. */
  from: number;
  to: number;
  /** How members enter. "RETAIL" lets them choose between online and in a store. */
  how: 'ONLINE' | 'IN_STORE' | 'RETAIL';
  stores?: readonly StoreHandle[];
  /** The only tier whose members may enter. */
  tier?: TierHandle;
  isInternational?: boolean;
};

export const drawingRows: readonly DrawingRow[] = [
  {
    product: [3, 'Halden Runner First Light', 'runner', 'Apricot', 180],
    from: -2,
    to: 3,
    how: 'ONLINE',
    isInternational: true,
  },
  {
    product: [3, 'Halden Runner Last Light', 'runner', 'Plum', 180],
    from: -1,
    to: 6,
    how: 'RETAIL',
    stores: ['harbor-street', 'canal-yard', 'lantern-lane'],
  },
  {
    product: [18, 'Court Low Nº 9', 'court', 'Chalk', 210],
    from: -3,
    to: 1,
    how: 'IN_STORE',
    stores: ['harbor-street', 'canal-yard'],
  },
  {
    product: [27, 'Kiln High Artist Proof', 'highTop', 'Clay', 160],
    from: -1,
    to: 4,
    how: 'ONLINE',
    tier: 'tier__ember',
  },
  {
    product: [27, 'Kiln High Second Firing', 'highTop', 'Pine', 160],
    from: -4,
    to: 2,
    how: 'RETAIL',
    stores: ['lantern-lane', 'west-terrace'],
    isInternational: true,
  },
  {
    product: [41, 'Stratus Runner Overcast', 'runner', 'Mist', 195],
    from: 3,
    to: 8,
    how: 'ONLINE',
    isInternational: true,
  },
  {
    product: [41, 'Stratus Runner Clearing', 'runner', 'Cobalt', 195],
    from: 5,
    to: 9,
    how: 'IN_STORE',
    stores: ['canal-yard', 'west-terrace'],
  },
  {
    product: [56, 'Esker Chelsea Boot 1 of 300', 'boot', 'Tobacco', 390],
    from: 12,
    to: 19,
    how: 'ONLINE',
    tier: 'tier__black',
  },
  {
    product: [64, 'Vesper Bomber Night Shift', 'bomber', 'Ink', 420],
    from: -9,
    to: -2,
    how: 'RETAIL',
    stores: ['harbor-street', 'lantern-lane'],
  },
  {
    product: [72, 'Weaver Court Low Loom', 'court', 'Butter', 185],
    from: -12,
    to: -5,
    how: 'ONLINE',
    isInternational: true,
  },
  {
    product: [88, 'Noor Runner Lantern', 'runner', 'Mustard', 200],
    from: -16,
    to: -11,
    how: 'ONLINE',
  },
  {
    product: [93, 'Fjord Clog Driftwood', 'clog', 'Sand', 175],
    from: -40,
    to: -33,
    how: 'IN_STORE',
    stores: ['harbor-street', 'canal-yard'],
  },
  {
    product: [12, 'Caravel Tote Nº 1', 'tote', 'Clay', 240],
    from: -1,
    to: 8,
    how: 'RETAIL',
    stores: ['harbor-street', 'canal-yard', 'west-terrace'],
  },
];
