/** The engagement service's settings for the app. Every value is a string, with its type beside it. */
export const globalSettings = [
  // The app's id in the app-builder, which provides the fonts.
  { settingKey: 'createPropertyId', settingValue: '7', dataType: 'number' },
  { settingKey: 'isPlausibleAnalyticsEnabled', settingValue: 'false', dataType: 'boolean' },
] as const;
