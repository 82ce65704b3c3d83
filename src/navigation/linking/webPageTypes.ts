import { content } from '@framework/env/env';
import type { REGION } from '@/core/enums/regions';

/** The pages of the retailer's web site that have their own type in the app's web view, by their path on the site. */
export const webPageTypes = {
  'privacy-statement': 'privacy-statement',
  'california-privacy-statement': 'california-privacy-statement',
  contact: 'contact',
  'Corla-loyalty-program': 'loyalty-info',
  locations: 'locations',
  'loyalty-terms': 'loyalty-terms',
  'terms-and-conditions': 'terms-and-conditions',
  'nibbet-rewards': 'nibbet-rewards',
  faq: 'faq',
  'returns-exchanges': 'returns-exchanges',
  'returns-center': 'returns-center',
  'cookie-policy': 'cookie-policy',
  'data-request-form': 'data-request-form',
  'specified-commercial-transactions': 'specified-commercial-transactions',
} as const;

export type WebPageType = (typeof webPageTypes)[keyof typeof webPageTypes];

const typeSet = new Set<unknown>(Object.values(webPageTypes));

export const isWebPageType = (value: unknown): value is WebPageType => typeSet.has(value);

/** Returns whether the app's path, like "/faq", works in a region, since some web pages exist only for one region. */
export function isAvailableInRegion(path: string, region: REGION): boolean {
  const type = path.slice(1);
  return !isWebPageType(type) || content.webPages[type][region] !== '';
}
