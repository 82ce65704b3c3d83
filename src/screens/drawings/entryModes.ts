import type { DRAWING_AVAILABILITY_TYPE } from '@/core/enums/drawings';
import { hasOwn } from '@/core/utilities/records';
import type { DrawingReduced } from '@/records/loyalty/records.generated';

export type EntryMode = 'ONLINE' | 'IN_STORE';

const modes: Record<DRAWING_AVAILABILITY_TYPE, readonly EntryMode[]> = {
  ONLINE: ['ONLINE'],
  IN_STORE: ['IN_STORE'],
  RETAIL: ['ONLINE', 'IN_STORE'],
};

/** Returns the ways to enter a drawing, the default first. Empty for a type that the app doesn't know. */
export const getEntryModes = ({
  availabilityType: type,
}: Pick<DrawingReduced, 'availabilityType'>): readonly EntryMode[] =>
  type && hasOwn(modes, type) ? modes[type] : [];
