/*
 * Leaves opening URLs, and checking whether that is possible, to React Native.
 */
import { Linking } from 'react-native';

export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}

export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);
