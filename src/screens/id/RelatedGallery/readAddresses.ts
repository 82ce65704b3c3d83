import { validateURL } from '@/core/utilities/urls';

/** The web addresses among some texts, each of them once. */
export const readAddresses = (texts: readonly string[]): string[] => [
  ...new Set(texts.flatMap((text) => validateURL(text.trim()) ?? [])),
];
