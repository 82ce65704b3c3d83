import { validateURL } from '@/core/utilities/urls';

/** Returns the unique valid URLs. */
export const getValidUrls = (urls: readonly string[]): string[] => [
  ...new Set(urls.flatMap((url) => validateURL(url.trim()) ?? [])),
];
