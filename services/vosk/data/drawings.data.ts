import type { TierHandle } from '@services/seed/data/customers.data';
import type { StoreHandle } from './stores.data';

/** A drawing. If it has stores, winners collect the product there. */
type DrawingRow = {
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

/** The drawings, one for each product of the drawings store and in the same order. */
export const drawingRows: readonly DrawingRow[] = [
  { from: -2, to: 3, how: 'ONLINE', isInternational: true },
  { from: -1, to: 6, how: 'RETAIL', stores: ['harbor-street', 'canal-yard', 'lantern-lane'] },
  { from: -3, to: 1, how: 'IN_STORE', stores: ['harbor-street', 'canal-yard'] },
  { from: -1, to: 4, how: 'ONLINE', tier: 'tier__ember' },
  { from: -4, to: 2, how: 'RETAIL', stores: ['lantern-lane', 'west-terrace'], isInternational: true },
  { from: 3, to: 8, how: 'ONLINE', isInternational: true },
  { from: 5, to: 9, how: 'IN_STORE', stores: ['canal-yard', 'west-terrace'] },
  { from: 12, to: 19, how: 'ONLINE', tier: 'tier__black' },
  { from: -9, to: -2, how: 'RETAIL', stores: ['harbor-street', 'lantern-lane'] },
  { from: -12, to: -5, how: 'ONLINE', isInternational: true },
  { from: -16, to: -11, how: 'ONLINE' },
  { from: -40, to: -33, how: 'IN_STORE', stores: ['harbor-street', 'canal-yard'] },
  { from: -1, to: 8, how: 'RETAIL', stores: ['harbor-street', 'canal-yard', 'west-terrace'] },
];
