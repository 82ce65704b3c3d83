import type { EnteredDrawing } from '@/records/loyalty/drawings';

/** Whether the entry has won, and what was won waits in a store. */
export const isPickup = ({ status, store }: EnteredDrawing): boolean =>
  status === 'WON' && store?.type === 'RETAIL';
