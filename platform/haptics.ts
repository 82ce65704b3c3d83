import type { HapticKind } from './haptics.types';
import { record } from './recorded';

export function playHaptic(kind: HapticKind): void {
  record('haptics', 'playHaptic', kind);
}
