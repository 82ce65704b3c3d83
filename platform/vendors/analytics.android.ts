const loadSdk = async () => {
  const sdk = await import('@react-native-firebase/analytics');
  return { sdk, analytics: sdk.getAnalytics() };
};

export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  const { sdk, analytics } = await loadSdk();
  await sdk.logEvent(analytics, name, parameters);
}

export async function setUserId(id: string | null): Promise<void> {
  const { sdk, analytics } = await loadSdk();
  await sdk.setUserId(analytics, id);
}

export async function setUserProperties(properties: Record<string, string | null>): Promise<void> {
  const { sdk, analytics } = await loadSdk();
  await sdk.setUserProperties(analytics, properties);
}
