/** A fake of the analytics service's native side, with its current user. */
export const analytics: { userId: string | null; properties: Record<string, string | null> } = {
  userId: null,
  properties: {},
};

export const RNFBAnalyticsModule = {
  async logEvent() {},
  async setUserId(id: string | null) {
    analytics.userId = id;
  },
  async setUserProperties(properties: typeof analytics.properties) {
    Object.assign(analytics.properties, properties);
  },
};
