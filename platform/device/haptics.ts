/*
 * Only records the call, as nothing vibrates in a browser.
 */
import { recordCall } from '@platform/vendors/recordedCalls';
import type { HapticKind } from './haptics.types';

export function playHaptic(kind: HapticKind): void {
  recordCall('haptics', 'playHaptic', kind);
}
