const loadService = async () => {
  const service = await import('@react-native-firebase/analytics');
  return { service, analytics: service.getAnalytics() };
};

export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  const { service, analytics } = await loadService();
  await service.logEvent(analytics, name, parameters);
}

export async function setUserId(id: string | null): Promise<void> {
  const { service, analytics } = await loadService();
  await service.setUserId(analytics, id);
}

export async function setUserProperties(properties: Record<string, string | null>): Promise<void> {
  const { service, analytics } = await loadService();
  await service.setUserProperties(analytics, properties);
}
