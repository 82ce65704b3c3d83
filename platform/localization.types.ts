/** One of the device's preferred locales, the first being the most preferred. */
export type DeviceLocale = { languageTag: string; languageCode: string };
