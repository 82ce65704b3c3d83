import { getAnalytics, logEvent } from '@react-native-firebase/analytics';

export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  await logEvent(getAnalytics(), name, parameters);
}
