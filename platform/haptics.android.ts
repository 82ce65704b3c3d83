import { NotificationFeedbackType, notificationAsync } from 'expo-haptics';
import type { HapticKind } from './haptics.types';

const feedback = {
  success: NotificationFeedbackType.Success,
  error: NotificationFeedbackType.Error,
};

export function playHaptic(kind: HapticKind): void {
  // A device without a vibration motor refuses; there is nothing to tell the shopper.
  notificationAsync(feedback[kind]).catch(() => undefined);
}
