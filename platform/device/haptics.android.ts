/*
 * Plays the system's feedback for a success or an error, without making the caller wait or handle
 * a failure.
 */
import { NotificationFeedbackType, notificationAsync } from 'expo-haptics';
import type { HapticKind } from './haptics.types';

const feedback = {
  success: NotificationFeedbackType.Success,
  error: NotificationFeedbackType.Error,
};

export function playHaptic(kind: HapticKind): void {
  // Fails on devices without a vibration motor.
  notificationAsync(feedback[kind]).catch(() => undefined);
}
