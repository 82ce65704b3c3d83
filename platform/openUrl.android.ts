import { Linking } from 'react-native';

export async function openUrl(address: string): Promise<void> {
  await Linking.openURL(address);
}
