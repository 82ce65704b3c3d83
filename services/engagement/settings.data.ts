/** The engagement app's global settings, as its console keeps them: every value is text with its type beside it. */
export const globalSettings = [
  { settingKey: 'createPropertyId', settingValue: '7', dataType: 'number' },
  { settingKey: 'isPlausibleAnalyticsEnabled', settingValue: 'false', dataType: 'boolean' },
] as const;
