import { Linking } from 'react-native';

export async function openUrl(address: string): Promise<void> {
  await Linking.openURL(address);
}

export const canOpenUrl = (address: string): Promise<boolean> => Linking.canOpenURL(address);
