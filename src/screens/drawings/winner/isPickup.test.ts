import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { Drawing } from '@/records/loyalty/records.generated';
import { isPickup } from './isPickup';

test.each<[string, object, object, boolean]>([
  ['an online entry', {}, { store: { id: '9', type: 'ONLINE' } }, false],
  ['an entry without a store', {}, { store: null }, false],
  ['an entry in a store', {}, { store: { id: '1', type: 'RETAIL' } }, true],
  ['an entry in a new kind of store', {}, { store: { id: '1', type: 'KIOSK' } }, true],
  ['an entry in a store whose kind is missing', {}, { store: { id: '1', type: null } }, true],
  ['an entry with a pickup date', {}, { pickupDate: '2026-04-05', store: null }, true],
  ['an entry to an in-store drawing', { availabilityType: 'IN_STORE' }, { store: null }, true],
  ['a lost entry', {}, { status: 'LOST', store: { id: '1', type: 'RETAIL' } }, false],
])('whether %s is picked up in a store', (_, drawing, entry, expected) => {
  const fullDrawing = { availabilityType: 'RETAIL', stores: null, ...drawing } as Drawing;
  const won = { id: '1', status: 'WON', ...entry } as PartialDrawingEntry;
  expect(isPickup(fullDrawing, won)).toBe(expected);
});
