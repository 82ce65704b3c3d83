import { validateURL } from '@/core/utilities/urls';

/** Returns the web URLs among some texts, without duplicates. */
export const readUrls = (texts: readonly string[]): string[] => [
  ...new Set(texts.flatMap((text) => validateURL(text.trim()) ?? [])),
];
