/*
 * Opens this app's page in the system settings through React Native.
 */
import { Linking } from 'react-native';

export const openDeviceSettings = (): Promise<void> => Linking.openSettings();
