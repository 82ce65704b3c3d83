import { record } from '@platform/vendors/recorded';
import type { HapticKind } from './haptics.types';

export function playHaptic(kind: HapticKind): void {
  record('haptics', 'playHaptic', kind);
}
