/** One of the device's languages, of which the first is preferred. */
export type DeviceLocale = { languageTag: string; languageCode: string };
