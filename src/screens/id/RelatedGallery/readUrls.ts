import { validateURL } from '@/core/utilities/urls';

/** The web URLs among some texts, each of them once. */
export const readUrls = (texts: readonly string[]): string[] => [
  ...new Set(texts.flatMap((text) => validateURL(text.trim()) ?? [])),
];
