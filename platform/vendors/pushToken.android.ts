/** Returns the token with which the messaging service reaches this device. */
export async function getPushToken(): Promise<string | undefined> {
  const { getMessaging, getToken } = await import('@react-native-firebase/messaging');
  return getToken(getMessaging());
}
