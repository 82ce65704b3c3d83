/** One of the device's languages, in order of preference. */
export type DeviceLocale = { languageTag: string; languageCode: string };
